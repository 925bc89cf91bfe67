using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>The bar of the player's experience. A level is gained when the bar reaches it, or when the player leaves before.</summary>
public sealed partial class GameResultPanel
{
    private const float SecondsPerLevel = 1.25f;

    public Image exp;
    public Text expText;
    public Text txt_playerLevel;
    public Text txt_gain;
    public SceneObject obj_levelUp;
    public SoundClip? ac_upGrade;

    /// <summary>The experience from which the bar grows.</summary>
    private int beforeExp;

    public void RefreshExp(bool rollUp)
    {
        txt_playerLevel.text = Texts.Of(PlayerExperience.Level);
        // Levels that cost no experience are gained without the bar.
        while (!PlayerExperience.IsAtMaxLevel && PlayerExperience.Needed <= 0) PlayerExperience.LevelUp();
        if (PlayerExperience.IsAtMaxLevel)
        {
            exp.fillAmount = 1;
            expText.text = ULanguageManager.GetString("已满级");
            return;
        }
        var needed = PlayerExperience.Needed;
        if (rollUp)
        {
            StartRoutine(RollUpExp(beforeExp, PlayerExperience.Owned, needed));
            return;
        }
        beforeExp = PlayerExperience.Owned;
        ShowExp(beforeExp, needed);
    }

    protected override void _OnDisable() => PlayerExperience.LevelUpFully();

    private IEnumerator RollUpExp(int startExp, int ownedExp, int needed)
    {
        var isLevelUp = ownedExp >= needed;
        var target = isLevelUp ? needed : ownedExp;
        var speed = isLevelUp ? 1 / SecondsPerLevel : 1;
        var shownExp = 0f;
        var timer = 0f;
        while (shownExp < target)
        {
            timer += Time.UnscaledStep;
            shownExp = float.Lerp(startExp, target, MathF.Min(timer * speed, 1));
            ShowExp(shownExp, needed);
            yield return null;
        }
        if (!isLevelUp) yield break;
        PlayerExperience.LevelUp();
        ShowLevelUp();
        beforeExp = 0;
        RefreshExp(rollUp: true);
    }

    private void ShowExp(float ownedExp, int needed)
    {
        exp.fillAmount = ownedExp / needed;
        expText.text = $"{(int)ownedExp}/{needed}";
    }

    private void ShowLevelUp()
    {
        SoundManager.self.SetEffectAC(ac_upGrade);
        obj_levelUp.Show();
        txt_playerLevel.Transform.LocalScale = new Vector3(1.8f);
        Tween.Scale(txt_playerLevel.Transform, 1, 0.4f).Eased(Ease.OutBack).Unscaled();
    }
}
