using System.Collections;
using System.Numerics;

namespace Game.Screens;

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
    /// <summary>While a hero is only a shadow in the ring.</summary>
    private const float ShadowSeconds = 0.8f;
    private const float MusicVolume = 0.3f;

    /// <summary>From the click until the ring opens.</summary>
    public float showCardDelay = 0.5f;
    /// <summary>The ring with its light: it moves to whoever stands in it.</summary>
    public UIRect tf_door;
    public SummonGate yuanHuanAnim;
    /// <summary>Turn behind whoever is rare, in his colour.</summary>
    public CanvasGroup rays;
    public Image img_rays;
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
    /// <summary>Whom the words name.</summary>
    private Summoned? introduced;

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
    public void Skip()
    {
        isSkipped = true;
        Finish();
    }

    /// <summary>Whoever was called away in the middle finds everything open when he comes back.</summary>
    protected override void OnEnabled()
    {
        if (IsRunning) Finish();
    }

    /// <summary>The very first draw too: its pieces are a whole hero.</summary>
    private static bool IsRare(Summoned find) => find == SummonPots.First || find.Hero > 0 || ItemRange.IsCard(find.Item) && StarsOf(find) >= Rare;

    private static int StarsOf(Summoned find) => UDataManager.GetValueById<UDataItem>(find.Hero > 0 ? find.Hero : find.Item)?.stars ?? 1;

    private void Prepare()
    {
        introduced = null;
        yuanHuanAnim.Close();
        Tween.KillAll(tf_door);
        tf_door.AnchoredPosition = tf_door.AnchoredPosition with { X = 0 };
        Tween.KillAll(rays);
        rays.alpha = 0;
        sparks.Hide();
        hero.Hide();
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
        yuanHuanAnim.Shine(Palette.OfStars(best));
        yuanHuanAnim.Swell(showCardDelay);
        yield return Pause(showCardDelay);
        SoundManager.Play("summon.door");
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
        SoundManager.Play("summon.card1");
        yield return Pause(0.5f);
        yield return StartRoutine(TurnSlowly(simpleCard, find));
        yield return Pause(0.5f);
    }

    /// <summary>Light leaks out from under the card. Before something rare all else is dark and still. Then it turns.</summary>
    private IEnumerator TurnSlowly(DrawnCard card, Summoned find)
    {
        var stars = StarsOf(find);
        card.Leak(0.4f + stars * 0.12f, 0.25f);
        SoundManager.Play("draw.leak" + Texts.Of(stars));
        if (IsRare(find)) yuanHuanAnim.Darken();
        yield return Pause(0.3f);
        if (IsRare(find))
        {
            SoundManager.self.LowerMusic(0);
            yield return Pause(Silence);
            Burst(stars);
        }
        card.Turn();
        Introduce(find);
        SoundManager.self.LowerMusic(MusicVolume);
        yield return Pause(0.35f);
    }

    /// <summary>His shadow comes to the door, and nobody breathes.</summary>
    private IEnumerator ShowHero(Summoned find, float x)
    {
        isHurried = false;
        SoundManager.self.LowerMusic(0);
        yuanHuanAnim.Shine(Color.White);
        hero.Approach(find.Hero, x, ShadowSeconds);
        yield return Pause(ShadowSeconds);
        // Whoever pressed on wants to see who it is, not to miss him.
        isHurried = false;
        hero.Show(find.Hero, x);
        Burst(StarsOf(find));
        Introduce(find);
        SoundManager.self.LowerMusic(MusicVolume);
        yield return Pause(1.2f);
    }

    private void Burst(int stars)
    {
        var light = Palette.OfStars(stars);
        yuanHuanAnim.Shine(light);
        yuanHuanAnim.Flash();
        ShowRays(light);
        sparks.Hide();
        sparks.Show();
    }

    private void ShowRays(Color light)
    {
        img_rays.color = Color.Lerp(light, Color.White, 0.4f).WithAlpha(img_rays.color.A);
        Tween.Fade(rays, 1, 0.3f).Unscaled();
    }

    private void Introduce(Summoned find)
    {
        introduced = find;
        if (find.Hero > 0) words.ShowHero(find, greetings.Of(find.Hero));
        else words.ShowThing(find);
        // Whoever comes back to the hall later hears nothing of what he didn't see.
        if (IsRunning || isSkipped) SoundManager.Play(find.Hero > 0 ? "summon.hero" : "summon.rank" + Texts.Of(StarsOf(find)));
    }

    /// <summary>What stays in the ring.</summary>
    private void Stay(Summoned find, float x)
    {
        if (find.Hero > 0 && hero.Shown != find.Hero) hero.Show(find.Hero, x);
        if (introduced != find) Introduce(find);
        if (!IsRare(find)) return;
        yuanHuanAnim.Shine(Palette.OfStars(StarsOf(find)));
        ShowRays(Palette.OfStars(StarsOf(find)));
    }

    private void Finish()
    {
        if (!IsRunning) return;
        IsRunning = false;
        StopAllRoutines();
        yuanHuanAnim.OpenAtOnce();
        if (IsSingle)
        {
            if (won[0].Hero == 0) Settle(simpleCard, won[0]);
            Stay(won[0], 0);
        }
        else SettleRow();
        obj_next.Hide();
        obj_skip.Hide();
        done();
    }

    private void Settle(DrawnCard card, Summoned find)
    {
        if (!card.Object.ActiveSelf) card.Deal(find.Item, find.Count);
        card.Object.Show();
        if (!card.IsOpen) card.Open();
        Tween.Scale(card.Transform, 1, 0.2f).Unscaled();
    }

    /// <summary>Ends early when the player presses on.</summary>
    private Wait Pause(float seconds)
    {
        var end = Time.UnscaledNow + seconds;
        return Wait.Until(() => isHurried || Time.UnscaledNow >= end);
    }
}
