namespace Game.Screens;

/// <summary>Maps heroes and skins to their templates.</summary>
public sealed class UIModelManager : USingletonMono<UIModelManager>
{
    public const string PLAYER_PATH = "UIPlayer/";

    /// <summary>The first entry of an id counts.</summary>
    public ItemId_ModelName[] uiRole_Name = [];

    protected override void OnCreated() => Object.SurviveSceneLoads();

    /// <summary>The path of the template; null for an id without one.</summary>
    public string? PathOf(int itemId)
        => Array.Find(uiRole_Name, entry => entry.itemId == itemId) is { } entry ? PLAYER_PATH + entry.modelName : null;
}
