namespace Game.Battle;

/// <summary>The cut-scene that ends the very first battle: first part, story, second part, victory pose.</summary>
public sealed class FirstCG : Component
{
    public const string cgName = "RK_WHMR_CG";

    public sealed class AudioConfig
    {
        /// <summary>Progress of the animation at which the sound plays, 0 to 1.</summary>
        public float percent;
        public SoundClip? audioClip;
    }

    public AudioConfig[] audioConfigsCG1 = [];
    public AudioConfig[] audioConfigsCG2 = [];

    private Animator animator = null!;
    private int configI;

    protected override void OnCreated() => animator = GetInChildren<Animator>(true)!;

    protected override void OnEnabled()
    {
        animator.Object.Show();
        PlayPart("CG1");
        this.Listen<GameWinEvent>(GameWinEvent.EVENT_TAG, evt =>
        {
            if (evt.step == WinStep.UIEndStory) PlayPart("CG2");
        });
    }

    protected override void Update()
    {
        if (!animator.Object.ActiveInTree) return;
        var state = animator.State();
        var isFirst = state.IsName("CG1");
        if (!isFirst && !state.IsName("CG2")) return;
        PlaySound(isFirst ? audioConfigsCG1 : audioConfigsCG2, state.NormalisedTime);
        if (state.NormalisedTime < 1) return;
        CameraManager.Instance?.SetCameraShow(true);
        if (isFirst)
        {
            animator.Object.Hide();
            UGameEventDispatcher.dispatcherEvent(this, new GameWinEvent(WinStep.NoticeUIShowStory));
            return;
        }
        GameControl.Instance?.curPlayer?.SetAnimation(PlayerStateType.Win);
        Object.Hide();
    }

    private void PlayPart(string part)
    {
        configI = 0;
        CameraManager.Instance?.SetCameraShow(false);
        animator.Object.Show();
        animator.Play(part);
    }

    /// <summary>Plays the next sound that is due, at most one per frame.</summary>
    private void PlaySound(AudioConfig[] sounds, float progress)
    {
        if (configI >= sounds.Length || progress < sounds[configI].percent) return;
        SoundManager.self?.SetEffectAC(sounds[configI].audioClip);
        configI++;
    }
}
