namespace Preview;

/// <summary>Opens a screen as a player sees it: over the title of the running game.</summary>
internal static class GameScreen
{
    private const string TemplateFolder = "UIPrefabs/";

    /// <summary>Returns false if the template isn't a screen.</summary>
    public static bool Open(string template, string language)
    {
        if (!template.StartsWith(TemplateFolder) || Content.Template(template)?.Get<UVisualPanel>() == null) return false;
        Start(language);
        UPanelManager.Instance?.OpenPanel(template[TemplateFolder.Length..]);
        return true;
    }

    /// <summary>Runs until the title appears, or for a new player the consent question before it.</summary>
    public static void Start(string language, bool isNew = false)
    {
        if (!isNew) UPlayerUtils.Save("HasShowUserPolicy", 1);
        ULanguageManager.SetLanguage(language);
        Scenes.Load("Start");
        for (var stepsLeft = 4000; stepsLeft > 0 && World.Find(isNew ? nameof(UserPolicyPanel) : nameof(MainPanel)) == null; stepsLeft--)
        {
            World.Step();
            Thread.Sleep(1);
        }
    }
}
