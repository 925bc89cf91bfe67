using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Offers three cards, of which the player must take one for the rest of the run.</summary>
public sealed class PVPJueDouCardPanel : UPanelBase<PVPJueDouCardPanel>
{
    private const float SecondsBefore = 0.35f;
    private const float SecondsApart = 0.22f;
    private const float HalfTurn = 0.14f;
    private const float GrowSeconds = 0.12f;
    private const float FlySeconds = 0.4f;
    private const float Small = 0.86f;
    private const float UnderMouse = 0.9f;

    public List<JueDouProptyItem> items = [];
    /// <summary>The places of the cards. A click selects a card.</summary>
    public UButton[] places = [];
    public SceneObject[] backs = [];
    public Text txt_title;
    public SceneObject btn_get;
    public DuelProgress road;

    public List<JueDouAttrAdd> curListAttr { get; private set; } = [];
    /// <summary>The index of the selected card, which the gold button takes.</summary>
    public int chosen { get; private set; }

    /// <summary>Whether a card was taken and is flying to its place.</summary>
    private bool isTaken;

    private static DataManager Profile => DataManager.Instance;

    public static void Show()
    {
        // The currency bar has buttons that leave the duel. The player would skip the choice and lose the card.
        UPanelManager.Instance!.HidePanel<CurrencyPanel>();
        Open().Init();
    }

    public void Init()
    {
        GetRandPropAttr();
        RefreshPanel();
    }

    public void GetRandPropAttr() => curListAttr = DuelCards.Offer(Profile);

    public void RefreshPanel()
    {
        isTaken = false;
        txt_title.text = Language.Of("{0}连胜，选一张", Profile.PVPJueDouSuccessTimes);
        road.Show(Profile);
        for (var i = 0; i < items.Count; i++)
        {
            places[i].Object.SetActive(i < curListAttr.Count);
            if (i < curListAttr.Count) items[i].Init(curListAttr[i].id);
        }
        // Select the best card at first; quality 1 is the highest.
        OnClickCard(curListAttr.FindIndex(card => card.quality == curListAttr.Min(static other => other.quality)));
        RestartRoutine(nameof(TurnOver));
    }

    public void OnClickCard(int i)
    {
        if (!isTaken) chosen = i;
    }

    public void OnClickChosen() => OnclickGet(chosen);

    public void OnclickGet(int i)
    {
        if (isTaken || i >= curListAttr.Count) return;
        isTaken = true;
        chosen = i;
        DuelCards.Take(Profile, curListAttr[i]);
        SoundManager.Play("duel.fly");
        btn_get.Hide();
        var card = items[i].Transform;
        Tween.Position(card, road.Next.Position, FlySeconds).Eased(Ease.InOutCubic);
        Tween.Scale(card, road.Next.Width / ((UIRect)card).Width / places[i].Transform.LocalScale.X, FlySeconds).Eased(Ease.InOutCubic).OnDone(OnClose);
    }

    /// <summary>Closes only after a card was taken.</summary>
    public override void OnClose()
    {
        if (!isTaken)
        {
            Tip.Show("选一张卡");
            return;
        }
        HidePanelSelf(true);
        CurrencyPanel.Show();
        PVPJueDouPanel.Show();
    }

    /// <summary>Scales the cards: the selected one is the largest, and the one under the mouse is a little larger than the rest.</summary>
    protected override void Update()
    {
        for (var i = 0; i < places.Length; i++)
        {
            var size = i == chosen ? 1 : places[i].IsHovered ? UnderMouse : Small;
            var now = places[i].Transform.LocalScale.X;
            places[i].Transform.LocalScale = new Vector3(now + (size - now) * MathF.Min(Time.UnscaledStep / GrowSeconds, 1));
        }
    }

    private IEnumerator TurnOver()
    {
        btn_get.Hide();
        foreach (var back in backs) back.Show();
        yield return Wait.Seconds(SecondsBefore);
        for (var i = 0; i < curListAttr.Count; i++)
        {
            var (card, back) = (items[i].Transform, backs[i]);
            SoundManager.Play($"duel.flip{i + 1}");
            Tween.Scale(card, Axis.X, 0, HalfTurn).OnDone(() =>
            {
                back.Hide();
                Tween.Scale(card, Axis.X, 1, HalfTurn);
            });
            yield return Wait.Seconds(SecondsApart);
        }
        btn_get.Show();
    }
}
