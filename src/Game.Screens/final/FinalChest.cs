using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>A box that is sold for points. The best one that the player can afford rattles.</summary>
public sealed class FinalChest : Component
{
    private const float HalfOpenSeconds = 0.08f;
    private const float LightSeconds = 0.5f;
    private const float RattleSeconds = 3;

    public int box;
    public Transform chest;
    public SceneObject lid;
    public SceneObject lidHalf;
    public SceneObject lidOpen;
    public SceneObject lightRays;
    public Text txt_finds;
    // The best affordable box has the gold button, the others the plain one.
    public SceneObject btn_best;
    public SceneObject btn_other;
    public Text[] txt_price = [];
    public Color enough = Color.White;
    public Color missing = Color.White;

    public void Refresh(bool isBest)
    {
        var minItems = FinalBoxes.MinItemsIn(box);
        txt_finds.text = Language.Of("{0}到{1}件", minItems, minItems + 1);
        btn_best.SetActive(isBest);
        btn_other.SetActive(!isBest);
        foreach (var price in txt_price) price.text = Texts.Of(FinalBoxes.PriceOf(box));
        txt_price[1].color = FinalBoxes.CanPay(box) ? enough : missing;
        ResetPose();
        StopRoutine(nameof(Rattle));
        if (isBest) StartRoutine(nameof(Rattle));
    }

    public IEnumerator PlayOpening(Action onOpened)
    {
        StopRoutine(nameof(Rattle));
        ShowLid(lidHalf);
        yield return Wait.Seconds(HalfOpenSeconds);
        ShowLid(lidOpen);
        lightRays.Show();
        lightRays.Transform.LocalScale = new Vector3(0.3f);
        Tween.Scale(lightRays.Transform, 1, LightSeconds).Eased(Ease.OutBack);
        yield return Wait.Seconds(LightSeconds);
        onOpened();
    }

    public IEnumerator Rattle()
    {
        while (true)
        {
            yield return Wait.Seconds(RattleSeconds);
            SoundManager.Play("mountain.rattle");
            for (var swing = 6; swing > 0; swing--)
            {
                chest.LocalAngles = new Vector3(0, 0, swing % 2 == 0 ? 1.5f : -1.5f);
                yield return Wait.Seconds(0.04f);
            }
            chest.LocalAngles = Vector3.Zero;
        }
    }

    private void ResetPose()
    {
        chest.LocalAngles = Vector3.Zero;
        ShowLid(lid);
        lightRays.Hide();
    }

    private void ShowLid(SceneObject visibleLid)
    {
        foreach (var part in (SceneObject[])[lid, lidHalf, lidOpen]) part.SetActive(part == visibleLid);
    }
}
