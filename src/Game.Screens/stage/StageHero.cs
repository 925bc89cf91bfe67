namespace Game.Screens;

/// <summary>The hero on the menus' stage, for lobby and roster. A tap plays a show move; two taps skip the entrance.</summary>
public sealed class StageHero
{
    private const float DoubleTapSeconds = 0.3f;

    /// <summary>Null while there is no stage.</summary>
    public UIModelItem? uiRoleModelItem { get; private set; }

    public double firstClickTime { get; private set; }
    public double secondClickTime { get; private set; }

    /// <summary>Whether the hero's entrance has a camera move.</summary>
    public bool HasCamera => Model?.cameraAnim != null;

    /// <summary>The model that is shown.</summary>
    private UIRole? Model => uiRoleModelItem?.dir_uiModel.GetValueOrDefault(uiRoleModelItem.curUIModelId)?.Get<UIRole>();

    /// <summary>Shows the hero on a screen over a battle, which hides the stage. Null moves the hero back to the stage.</summary>
    public void SetHolder(UIModelItem? holder) => uiRoleModelItem = holder;

    /// <summary>Shows a hero in the equipped skin, or in another one.</summary>
    public void Show(int heroId, ModelAnimType animation, int skin = -1)
    {
        uiRoleModelItem ??= UIModelSceneManager.Instance?.uiRoleModelItem;
        uiRoleModelItem?.ShowUIModel(heroId, skin, async: false);
        Model?.SetModelAnim(animation, onlyIdle: false);
    }

    /// <summary>Tints the hero, for example one that isn't owned yet. The tint stays until it is cleared.</summary>
    public void Tint(Color color)
    {
        foreach (var figure in Model?.Object.GetAllInChildren<Figure>(withHidden: true) ?? []) figure.coat = color;
    }

    /// <summary>Plays the light effects of an animation without the animation itself.</summary>
    public void PlayEffects(ModelAnimType animation)
    {
        foreach (var moment in Model?.dir_uiEffect.GetValueOrDefault(animation)?.Values.FirstOrDefault() ?? [])
        {
            foreach (var effect in moment.effects) effect.Replay();
        }
    }

    public void Tap()
    {
        secondClickTime = Time.RealNow;
        if (Model is not { } hero) return;
        var state = hero.myAnimator.State();
        if (state.IsName("UiCome") && hero.curAnimType == ModelAnimType.UiCome)
        {
            if (secondClickTime - firstClickTime >= DoubleTapSeconds)
            {
                firstClickTime = secondClickTime;
                return;
            }
            SoundManager.self.SetStopSpeakAC();
            hero.SetModelAnim(ModelAnimType.UiIdle, onlyIdle: false);
        }
        else if (state.IsName("UiIdle") && hero.curAnimType == ModelAnimType.UiIdle)
        {
            hero.SetModelAnim(ModelAnimType.UiShow, onlyIdle: false);
        }
    }
}
