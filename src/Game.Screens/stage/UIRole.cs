namespace Game.Screens;

/// <summary>A hero as the menus show him: asks his animator for moves and knows what accompanies them.</summary>
public sealed class UIRole : Component
{
    /// <summary>On these screens a hero may be heard.</summary>
    private static readonly string[] SpeakingPanels =
        ["SelectRolePanel", "LumaronUpgradePanel", "LevelPreparePanel", "CurrencyPanel", "GuidePanel", "PickBoxPanel"];

    public Animator myAnimator;
    /// <summary>Moves the camera while he arrives.</summary>
    public Animator? cameraAnim;
    public UIPlayerEffect[] uiEffect = [];

    public Dictionary<ModelAnimType, Dictionary<int, ShowTime_Effects[]>> dir_uiEffect { get; } = [];
    /// <summary>The move that was asked for last.</summary>
    public ModelAnimType curAnimType { get; private set; }
    /// <summary>He stands until he is asked for something else.</summary>
    public bool onlyIdle { get; private set; }
    /// <summary>No screen on which he may be heard is on top.</summary>
    public bool isCloseSound { get; private set; }
    /// <summary>Another screen came over his own: he keeps quiet.</summary>
    public bool IsCovered { get; private set; }
    public int showIndex { get; private set; } = -1;

    protected override void OnCreated()
    {
        dir_uiEffect.Clear();
        foreach (var effect in uiEffect)
        {
            if (dir_uiEffect.ContainsKey(effect.animType)) continue;
            var moves = dir_uiEffect[effect.animType] = [];
            foreach (var move in effect.param_ShowTime_Effects) moves.TryAdd(move.param, move.showTime_Effects);
        }
    }

    protected override void OnEnabled()
    {
        foreach (var moves in dir_uiEffect.Values)
        {
            foreach (var moments in moves.Values) HideEffects(moments);
        }
        (isCloseSound, IsCovered) = (true, false);
    }

    protected override void OnDisabled()
    {
        if (SoundManager.self.Exists()) SoundManager.self.SetStopSpeakAC();
        if (cameraAnim.Exists()) cameraAnim.Object.Hide();
    }

    public void SetModelAnim(ModelAnimType type, bool onlyIdle)
    {
        Get<UIPet>()?.ChangeState(type, onlyIdle);
        if (type == ModelAnimType.UiShow)
        {
            showIndex = (showIndex + 1) % 2;
            myAnimator.SetInt("UIShowIndex", showIndex);
        }
        this.onlyIdle = onlyIdle;
        myAnimator.SetInt("StateI", (int)type);
        curAnimType = type;
    }

    /// <summary>Lets him speak or be quiet when the screen on top has changed. Whatever else is heard there goes on.</summary>
    public void CheckSound()
    {
        var isHeard = SpeakingPanels.Contains(UPanelManager.Instance?.GetTopShownPanel()?.Name);
        if (isHeard != isCloseSound) return;
        isCloseSound = IsCovered = !isHeard;
        if (IsCovered && SoundManager.self.Exists()) SoundManager.self.SetStopSpeakAC();
    }

    internal static void HideEffects(ShowTime_Effects[]? moments)
    {
        foreach (var moment in moments ?? [])
        {
            foreach (var effect in moment.effects) effect.Hide();
        }
    }
}
