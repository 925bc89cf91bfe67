using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>
/// Shows what a summon has brought; it is the player's already. The ring opens, its light gives away a little, the cards turn over, and
/// whoever is rare has a moment to himself. A press ends the moment that plays, <see cref="Skip"/> all of them.
/// </summary>
public sealed partial class SummonReveal : Component
{
    private const int Plain = 3, Rare = 4, Best = 5;
    private const float OpeningSeconds = 0.75f;
    /// <summary>The breath before something rare.</summary>
    private const float Silence = 0.55f;
    private const float MusicVolume = 0.3f;

    /// <summary>From the click until the ring opens.</summary>
    public float showCardDelay = 0.5f;
    public SummonGate yuanHuanAnim;
    /// <summary>Turn behind whoever is rare.</summary>
    public CanvasGroup rays;
    public SceneObject sparks;
    public DrawnCard simpleCard;
    public DrawnCard[] fiveCard = [];
    public HeroEntrance hero;
    public HeroGreetings greetings;
    public FoundWords words;
    /// <summary>Covers the screen while there is something to hurry on.</summary>
    public SceneObject obj_next;
    public SceneObject obj_skip;

    private Summoned[] won = [];
    private Action done;
    private bool isHurried;
    private bool isSkipped;

    public bool IsRunning { get; private set; }

    private bool IsSingle => won.Length == 1;

    public void Show(IReadOnlyList<Summoned> won, Action done)
    {
        (this.won, this.done) = ([.. won], done);
        (IsRunning, isHurried, isSkipped) = (true, false, false);
        StopAllRoutines();
        Prepare();
        StartRoutine(Play());
    }

    /// <summary>On to the next moment.</summary>
    public void Hurry() => isHurried = true;

    /// <summary>Everything at once.</summary>
    public void Skip() => isSkipped = true;

    /// <summary>Whoever was called away in the middle finds everything open when he comes back.</summary>
    protected override void OnEnabled()
    {
        if (IsRunning) Finish();
    }

    private static bool IsRare(Summoned find) => find.Hero > 0 || ItemRange.IsCard(find.Item) && StarsOf(find) >= Rare;

    private static int StarsOf(Summoned find) => UDataManager.GetValueById<UDataItem>(find.Hero > 0 ? find.Hero : find.Item)?.stars ?? 1;

    private void Prepare()
    {
        yuanHuanAnim.Close();
        Tween.KillAll(yuanHuanAnim.Transform);
        yuanHuanAnim.Transform.LocalScale = Vector3.One;
        yuanHuanAnim.Rect!.AnchoredPosition = yuanHuanAnim.Rect.AnchoredPosition with { X = 0 };
        Tween.KillAll(rays);
        rays.alpha = 0;
        sparks.Hide();
        hero.Object.Hide();
        words.Object.Hide();
        obj_next.Show();
        obj_skip.Show();
        simpleCard.Object.Hide();
        foreach (var card in fiveCard) card.Object.Hide();
        SoundManager.self.LowerMusic(MusicVolume);
        foreach (var find in won.Where(find => find.Hero > 0)) HeroEntrance.ReadAhead(find.Hero);
    }

    private IEnumerator Play()
    {
        // The light tells whether it is worth holding one's breath, not for what.
        var best = won.Where(IsRare).Select(find => find.Hero > 0 ? Best : StarsOf(find)).DefaultIfEmpty(Plain).Max();
        yuanHuanAnim.Shine(QualityLight.Of(best), best * 0.18f);
        yuanHuanAnim.Swell(showCardDelay);
        yield return Pause(showCardDelay);
        Sound("summon.door");
        yuanHuanAnim.Open();
        yield return Pause(OpeningSeconds);
        yield return StartRoutine(IsSingle ? PlaySingle() : PlayTen());
        Finish();
    }

    private IEnumerator PlaySingle()
    {
        var find = won[0];
        if (find.Hero > 0)
        {
            yield return StartRoutine(ShowHero(find, 0));
            yield break;
        }
        isHurried = false;
        simpleCard.Object.Show();
        simpleCard.Deal(find.Item, find.Count);
        simpleCard.Transform.LocalScale = new Vector3(0.1f);
        Tween.Scale(simpleCard.Transform, 1, 0.45f).Eased(Ease.OutBack).Unscaled();
        Sound("summon.card1");
        yield return Pause(0.5f);
        yield return StartRoutine(TurnSlowly(simpleCard, find));
        yield return Pause(0.5f);
    }

    /// <summary>Light leaks out from under the card, all is still for something rare, then it turns.</summary>
    private IEnumerator TurnSlowly(DrawnCard card, Summoned find)
    {
        var stars = StarsOf(find);
        card.Leak(0.4f + stars * 0.12f, 0.25f);
        Sound("draw.leak" + Texts.Of(stars));
        yield return Pause(0.3f);
        if (IsRare(find))
        {
            SoundManager.self.LowerMusic(0);
            yield return Pause(Silence);
            yuanHuanAnim.Shine(QualityLight.Of(stars), 0.9f);
            Burst();
        }
        card.Turn();
        words.ShowThing(find);
        Sound("summon.rank" + Texts.Of(stars));
        SoundManager.self.LowerMusic(MusicVolume);
        yield return Pause(0.35f);
    }

    private IEnumerator ShowHero(Summoned find, float x)
    {
        isHurried = false;
        SoundManager.self.LowerMusic(0);
        Tween.Fade(rays, 0, 0.2f).Unscaled();
        yuanHuanAnim.Shine(QualityLight.Of(StarsOf(find)), 1);
        yield return Pause(Silence);
        Present(find, x);
        Burst();
        Sound("summon.hero");
        SoundManager.self.LowerMusic(MusicVolume);
        yield return Pause(1.2f);
    }

    private void Burst()
    {
        Tween.Fade(rays, 1, 0.3f).Unscaled();
        yuanHuanAnim.Flash();
        sparks.Hide();
        sparks.Show();
    }

    private void Present(Summoned find, float x)
    {
        hero.Show(find.Hero, x);
        words.ShowHero(find, greetings.Of(find.Hero));
    }

    private void Finish()
    {
        if (!IsRunning) return;
        IsRunning = false;
        StopAllRoutines();
        yuanHuanAnim.Open();
        if (IsSingle)
        {
            if (won[0].Hero == 0) Settle(simpleCard, won[0]);
            else if (!hero.Object.ActiveSelf) Present(won[0], 0);
        }
        else SettleRow();
        obj_next.Hide();
        obj_skip.Hide();
        done();
    }

    private void Settle(DrawnCard card, Summoned find)
    {
        if (!words.Object.ActiveSelf) words.ShowThing(find);
        if (!card.Object.ActiveSelf) card.Deal(find.Item, find.Count);
        card.Object.Show();
        if (!card.IsOpen) card.Open();
        Tween.Scale(card.Transform, 1, 0.2f).Unscaled();
    }

    /// <summary>Ends early when the player presses on.</summary>
    private Wait Pause(float seconds)
    {
        var end = Time.UnscaledNow + seconds;
        return Wait.Until(() => isSkipped || isHurried || Time.UnscaledNow >= end);
    }

    private static void Sound(string name) => SoundManager.self.SetEffectAC(Sounds.Clip(name));
}
