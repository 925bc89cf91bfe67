using System.Reflection;

namespace Visual.Tests;

/// <summary>Runs the real game in the window.</summary>
internal static class Playing
{
    /// <summary>Starts the game and waits for the title screen.</summary>
    public static void Start(this VisualWorld world, string language = "zh_Hans", bool isNew = false)
    {
        RegisterComponents();
        ULanguageManager.SetLanguage(language);
        if (!isNew) UPlayerUtils.Save("HasShowUserPolicy", 1);
        Scenes.Load("Start");
        world.WaitFor("MainPanel");
        // At the highest quality, software rendering takes seconds per picture.
        Display.Quality = 1;
    }

    public static void RegisterComponents()
    {
        string[] assemblyNames = ["Game.Framework", "Game.Data", "Game.Battle", "Game.Screens"];
        foreach (var assemblyName in assemblyNames) ComponentType.Register(Assembly.Load(assemblyName));
    }

    /// <summary>Waits until a screen is open and the loading screen has closed.</summary>
    public static void WaitFor(this VisualWorld world, string screen)
        => world.RunUntil(() => IsOpen(screen) && !IsOpen("LoadingPanel"), stepsPerPicture: 10, screen);

    public static bool IsOpen(string screen) => UPanelManager.Instance?.IsOpen(screen) == true;
}
