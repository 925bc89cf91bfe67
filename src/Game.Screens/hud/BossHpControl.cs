using System.Collections;

namespace Game.Screens;

/// <summary>
/// A boss's health bar in layers: the front one drains, then the next comes to the front. The template has fewer layers than a strong boss
/// needs, so they are reused.
/// </summary>
public sealed class BossHpControl : Component
{
    private const float DrainSeconds = 1 / 3f;

    /// <summary>Holds the layers; its last child lies in front.</summary>
    public Transform hpParent;
    public Image[] img_hp = [];
    /// <summary>The bottom layer, which stands for the last part of the boss's life.</summary>
    public Image finallyHp;
    public Text txt_bossBloodNum;

    /// <summary>How much life a layer holds.</summary>
    private int bossHpPerTiao = 10000;
    private int lastHp, curHp;
    /// <summary>How many layers are left, now and before the last change.</summary>
    private int curTiao, lastTiao;
    /// <summary>Whether the first layer is in front, and how much life it holds: the remainder that doesn't fill a whole layer.</summary>
    private bool isFirstTiaoBlood;
    private int firstTiaoBlood;
    private Image? img_curHp;

    /// <summary>The layer in front.</summary>
    private Image FrontLayer => curTiao == 1 || hpParent.ChildCount == 0
        ? finallyHp
        : hpParent.Child(hpParent.ChildCount - 1).Object.Get<Image>()!;

    public void RefreshBossHp(int curHp, int totalHp)
    {
        bossHpPerTiao = totalHp switch
        {
            < 10000 => 1000,
            < 100000 => 5000,
            _ => 10000,
        };
        if (curHp == totalHp) ResetTo(totalHp);
        else lastHp = this.curHp;
        this.curHp = curHp;
        StopRoutine(nameof(ChangeBossHp));
        if (curHp > 0 && Object.ActiveInTree) StartRoutine(nameof(ChangeBossHp));
        else ChangeBossHpDerect();
    }

    /// <summary>Fills all layers and puts the first in front.</summary>
    public void ResetBossHp()
    {
        for (var i = 0; i < img_hp.Length; i++)
        {
            img_hp[i].Transform.SiblingIndex = img_hp.Length - 1 - i;
            img_hp[i].fillAmount = 1;
        }
        finallyHp.fillAmount = 1;
    }

    public void ChangeBossHpDerect()
    {
        ShowCount();
        img_curHp = FrontLayer;
        ShowLayer(curHp);
        HideWhenBeaten();
    }

    protected override void OnDisabled() => StopRoutine(nameof(ChangeBossHp));

    private void ResetTo(int totalHp)
    {
        ResetBossHp();
        isFirstTiaoBlood = true;
        lastHp = totalHp;
        curTiao = LayersOf(totalHp);
        var remainder = totalHp % bossHpPerTiao;
        firstTiaoBlood = remainder == 0 ? bossHpPerTiao : remainder;
        if (curTiao > img_hp.Length) return;
        for (var i = 0; i <= img_hp.Length - curTiao; i++) EmptyLayer(img_hp[i]);
    }

    private IEnumerator ChangeBossHp()
    {
        ShowCount();
        if (curTiao == 1)
        {
            foreach (var layer in img_hp) layer.fillAmount = 0;
        }
        img_curHp = FrontLayer;
        var shownHp = (float)lastHp;
        var timer = 0f;
        while (MathF.Abs(shownHp - curHp) > 0.1f)
        {
            timer += Time.Step;
            shownHp = float.Lerp(lastHp, curHp, MathF.Min(timer / DrainSeconds, 1));
            ShowLayer(shownHp);
            yield return null;
        }
        HideWhenBeaten();
    }

    private void ShowLayer(float hp)
    {
        lastTiao = curTiao;
        curTiao = LayersOf(hp);
        if (curTiao != lastTiao)
        {
            isFirstTiaoBlood = false;
            ShowCount();
            if (img_curHp != finallyHp)
            {
                EmptyLayer(img_curHp!);
                if (img_hp.Length < curTiao) img_curHp!.fillAmount = 1;
            }
            img_curHp = FrontLayer;
        }
        var fullLayer = isFirstTiaoBlood ? firstTiaoBlood : bossHpPerTiao;
        var remainder = hp % bossHpPerTiao;
        // A remainder of 0 means that the layer is full.
        if (remainder == 0 && hp > 0) remainder = fullLayer;
        img_curHp!.fillAmount = remainder / fullLayer;
    }

    private int LayersOf(float hp) => Math.Max(1, (int)MathF.Ceiling(hp / bossHpPerTiao));

    private static void EmptyLayer(Image layer)
    {
        layer.Transform.SiblingIndex = 0;
        layer.fillAmount = 0;
    }

    private void ShowCount() => txt_bossBloodNum.text = "X" + Texts.Of(curTiao);

    private void HideWhenBeaten()
    {
        if (curHp >= 1 || GamePanel.Instance is not { } hud) return;
        hud.obj_BossHpDiffEffect.SetActive(false);
        hud.obj_BossHp.SetActive(false);
    }
}
