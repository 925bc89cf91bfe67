namespace Game.Screens;

/// <summary>A hero in the menus: controls the animator, and knows the timed effects of each animation.</summary>
public sealed class UIRole : Component
{
    /// <summary>The screens on which a hero's voice can be heard.</summary>
    private static readonly string[] SpeakingPanels =
    [
        nameof(SelectRolePanel), nameof(LumaronUpgradePanel), nameof(LevelPreparePanel), nameof(CurrencyPanel), nameof(GuidePanel),
        nameof(PickBoxPanel),
    ];

    public Animator myAnimator;
    /// <summary>Moves the camera during the entrance.</summary>
    public Animator? cameraAnim;
    public UIPlayerEffect[] uiEffect = [];

    public Dictionary<ModelAnimType, Dictionary<int, ShowTime_Effects[]>> dir_uiEffect { get; } = [];
    /// <summary>The animation that was requested last.</summary>
    public ModelAnimType curAnimType { get; private set; }
    /// <summary>Whether the hero stays idle, without show moves, until another animation is requested.</summary>
    public bool onlyIdle { get; private set; }
    /// <summary>Whether the top screen is none on which a hero's voice can be heard.</summary>
    public bool isCloseSound { get; private set; }
    /// <summary>Whether another screen has covered the hero's own, which mutes the voice.</summary>
    public bool IsCovered { get; private set; }
    public int showIndex { get; private set; } = -1;

    protected override void OnCreated()
    {
        dir_uiEffect.Clear();
        foreach (var effect in uiEffect)
        {
            if (dir_uiEffect.ContainsKey(effect.animType)) continue;
            Dictionary<int, ShowTime_Effects[]> moves = [];
            dir_uiEffect.Add(effect.animType, moves);
            foreach (var move in effect.param_ShowTime_Effects) moves.TryAdd(move.param, move.showTime_Effects);
        }
    }

    protected override void OnEnabled()
    {
        foreach (var moves in dir_uiEffect.Values)
        {
            foreach (var moments in moves.Values) HideEffects(moments);
        }
        isCloseSound = true;
        IsCovered = false;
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

    /// <summary>Mutes the hero's voice or allows it again when the top screen has changed. Other sounds go on.</summary>
    public void CheckSound()
    {
        var isAudible = SpeakingPanels.Contains(UPanelManager.Instance?.GetTopShownPanel()?.Name);
        if (isAudible != isCloseSound) return;
        IsCovered = !isAudible;
        isCloseSound = !isAudible;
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
