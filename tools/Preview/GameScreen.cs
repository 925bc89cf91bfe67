namespace Preview;

/// <summary>Shows a screen as a player finds it: opened over the title of the running game.</summary>
internal static class GameScreen
{
    private const string Folder = "UIPrefabs/";

    /// <summary>False when the template is no screen of the game.</summary>
    public static bool Open(string template, string language)
    {
        if (!template.StartsWith(Folder) || Content.Template(template)?.Get<UVisualPanel>() == null) return false;
        Start(language);
        UPanelManager.Instance?.OpenPanel(template[Folder.Length..]);
        return true;
    }

    /// <summary>Runs until the title is there, or for a new player the question that stands before it.</summary>
    public static void Start(string language, bool isNew = false)
    {
        if (!isNew) UPlayerUtils.Save("HasShowUserPolicy", 1);
        ULanguageManager.SetLanguage(language);
        Scenes.Load("Start");
        for (var left = 4000; left > 0 && World.Find(isNew ? nameof(UserPolicyPanel) : nameof(MainPanel)) == null; left--)
        {
            World.Step();
            Thread.Sleep(1);
        }
    }
}
