namespace Game.Screens;

/// <summary>The hero on the menus' stage, for lobby and roster: he moves when he is tapped, and two taps cut his entrance short.</summary>
public sealed class StageHero
{
    private const float SecondsToSkip = 0.3f;

    /// <summary>Null while there is no stage.</summary>
    public UIModelItem? uiRoleModelItem { get; private set; }
    /// <summary>For a screen over a battle, which hides the stage: he stands on that screen. Null sends him back.</summary>
    public void StandOn(UIModelItem? holder) => uiRoleModelItem = holder;

    public double firstClickTime { get; private set; }
    public double secondClickTime { get; private set; }

    /// <summary>Whether the camera moves when he arrives.</summary>
    public bool HasCamera => Model?.cameraAnim != null;

    /// <summary>The look that he wears now.</summary>
    private UIRole? Model => uiRoleModelItem?.dir_uiModel.GetValueOrDefault(uiRoleModelItem.curUIModelId)?.Get<UIRole>();

    /// <summary>In the skin that he wears, or in another one.</summary>
    public void Show(int heroId, ModelAnimType move, int skin = -1)
    {
        uiRoleModelItem ??= UIModelSceneManager.Instance?.uiRoleModelItem;
        uiRoleModelItem?.ShowUIModel(heroId, skin, false);
        Model?.SetModelAnim(move, false);
    }

    /// <summary>A tone over him, as for somebody who is still on his way. It stays until it is taken off again.</summary>
    public void Cover(Color tone)
    {
        foreach (var figure in Model?.Object.GetAllInChildren<Figure>(true) ?? []) figure.coat = tone;
    }

    /// <summary>The light of one of his moves, without the move.</summary>
    public void Shine(ModelAnimType move)
    {
        foreach (var moment in Model?.dir_uiEffect.GetValueOrDefault(move)?.Values.FirstOrDefault() ?? [])
        {
            foreach (var light in moment.effects)
            {
                light.Hide();
                light.Show();
            }
        }
    }

    public void Tap()
    {
        secondClickTime = Time.Real;
        if (Model is not { } hero) return;
        var state = hero.myAnimator.State();
        if (state.IsName("UiCome") && hero.curAnimType == ModelAnimType.UiCome)
        {
            if (secondClickTime - firstClickTime >= SecondsToSkip)
            {
                firstClickTime = secondClickTime;
                return;
            }
            SoundManager.self.SetStopSpeakAC();
            hero.SetModelAnim(ModelAnimType.UiIdle, false);
        }
        else if (state.IsName("UiIdle") && hero.curAnimType == ModelAnimType.UiIdle) hero.SetModelAnim(ModelAnimType.UiShow, false);
    }
}
