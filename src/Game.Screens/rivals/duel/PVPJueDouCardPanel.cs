using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>Offers three cards, of which the player must take one for the rest of the run.</summary>
public sealed class PVPJueDouCardPanel : UPanelBase<PVPJueDouCardPanel>
{
    private const float FlipDelaySeconds = 0.35f;
    private const float FlipIntervalSeconds = 0.22f;
    private const float HalfFlipSeconds = 0.14f;
    private const float GrowSeconds = 0.12f;
    private const float FlySeconds = 0.4f;
    private const float UnselectedScale = 0.86f;
    private const float HoveredScale = 0.9f;

    public List<JueDouProptyItem> items = [];
    /// <summary>The slots of the cards. A click selects a card.</summary>
    public UButton[] places = [];
    public SceneObject[] backs = [];
    public Text txt_title;
    public SceneObject btn_get;
    public DuelProgress road;

    public List<JueDouAttrAdd> curListAttr { get; private set; } = [];
    /// <summary>The index of the selected card, which the gold button takes.</summary>
    public int selectedIndex { get; private set; }

    /// <summary>Whether a card was taken and is flying to its slot.</summary>
    private bool isCardTaken;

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

    public void GetRandPropAttr() => curListAttr = DuelCards.GetOffer(Profile);

    public void RefreshPanel()
    {
        isCardTaken = false;
        txt_title.text = Language.Of("{0}连胜，选一张", Profile.PVPJueDouSuccessTimes);
        road.Show(Profile);
        for (var i = 0; i < items.Count; i++)
        {
            places[i].Object.SetActive(i < curListAttr.Count);
            if (i < curListAttr.Count) items[i].Init(curListAttr[i].id);
        }
        // Select the best card at first; quality 1 is the highest.
        OnClickCard(curListAttr.FindIndex(card => card.quality == curListAttr.Min(static candidate => candidate.quality)));
        RestartRoutine(nameof(TurnOver));
    }

    public void OnClickCard(int i)
    {
        if (!isCardTaken) selectedIndex = i;
    }

    public void OnClickChosen() => OnclickGet(selectedIndex);

    public void OnclickGet(int i)
    {
        if (isCardTaken || i >= curListAttr.Count) return;
        isCardTaken = true;
        selectedIndex = i;
        DuelCards.Take(Profile, curListAttr[i]);
        SoundManager.Play("duel.fly");
        btn_get.Hide();
        var card = items[i].Transform;
        Tween.Position(card, road.NextSlot.Position, FlySeconds).Eased(Ease.InOutCubic);
        var finalScale = road.NextSlot.Width / ((UIRect)card).Width / places[i].Transform.LocalScale.X;
        Tween.Scale(card, finalScale, FlySeconds).Eased(Ease.InOutCubic).OnDone(OnClose);
    }

    /// <summary>Closes only after a card was taken.</summary>
    public override void OnClose()
    {
        if (!isCardTaken)
        {
            Tip.Show("选一张卡");
            return;
        }
        HidePanelSelf(destroyOnHide: true);
        CurrencyPanel.Show();
        PVPJueDouPanel.Show();
    }

    /// <summary>Scales the cards: the selected one is the largest, and the one under the mouse is a little larger than the rest.</summary>
    protected override void Update()
    {
        for (var i = 0; i < places.Length; i++)
        {
            var targetScale = UnselectedScale;
            if (i == selectedIndex) targetScale = 1;
            else if (places[i].IsHovered) targetScale = HoveredScale;
            var scale = places[i].Transform.LocalScale.X;
            places[i].Transform.LocalScale = new Vector3(scale + (targetScale - scale) * MathF.Min(Time.UnscaledStep / GrowSeconds, 1));
        }
    }

    private IEnumerator TurnOver()
    {
        btn_get.Hide();
        foreach (var back in backs) back.Show();
        yield return Wait.Seconds(FlipDelaySeconds);
        for (var i = 0; i < curListAttr.Count; i++)
        {
            var card = items[i].Transform;
            var back = backs[i];
            SoundManager.Play($"duel.flip{i + 1}");
            Tween.Scale(card, Axis.X, 0, HalfFlipSeconds).OnDone(() =>
            {
                back.Hide();
                Tween.Scale(card, Axis.X, 1, HalfFlipSeconds);
            });
            yield return Wait.Seconds(FlipIntervalSeconds);
        }
        btn_get.Show();
    }
}
