using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Shows what a summon has brought; the player already has it. The ring opens with a light that hints at the result, the cards are turned
/// over, and each rare find has a scene of its own. A press skips the current step, <see cref="Skip"/> all of them.
/// </summary>
public sealed partial class SummonReveal : Component
{
    private const int Plain = 3, Rare = 4, Best = 5;
    private const float OpeningSeconds = 0.75f;
    private const float SecondsBeforeRareFind = 0.55f;
    /// <summary>How long a hero is only a silhouette in the ring.</summary>
    private const float ShadowSeconds = 0.8f;
    private const float MusicVolume = 0.3f;

    /// <summary>From the click until the ring opens.</summary>
    public float showCardDelay = 0.5f;
    /// <summary>The ring with its light. It moves to the hero who stands in it.</summary>
    public UIRect tf_gate;
    public SummonGate yuanHuanAnim;
    /// <summary>Rays that turn behind a rare find, in its colour.</summary>
    public CanvasGroup rays;
    public Image img_rays;
    public SceneObject sparks;
    public DrawnCard simpleCard;
    public DrawnCard[] fiveCard = [];
    public HeroEntrance hero;
    public HeroGreetings greetings;
    public SummonedInfo words;
    /// <summary>Covers the screen while there are steps to skip.</summary>
    public SceneObject obj_next;
    public SceneObject obj_skip;

    private Summoned[] won = [];
    private Action done;
    private bool isStepSkipped;
    private bool isSkipped;
    /// <summary>The find that the texts describe.</summary>
    private Summoned? introduced;

    public bool IsRunning { get; private set; }

    private bool IsSingle => won.Length == 1;

    public void Show(IReadOnlyList<Summoned> won, Action done)
    {
        this.won = [.. won];
        this.done = done;
        IsRunning = true;
        isStepSkipped = false;
        isSkipped = false;
        StopAllRoutines();
        Prepare();
        StartRoutine(Play());
    }

    /// <summary>Skips to the next step.</summary>
    public void SkipStep() => isStepSkipped = true;

    /// <summary>Skips everything that is left to show.</summary>
    public void Skip()
    {
        isSkipped = true;
        Finish();
    }

    /// <summary>If the screen was hidden during the show, everything is open when it returns.</summary>
    protected override void OnEnabled()
    {
        if (IsRunning) Finish();
    }

    /// <summary>Whether a find has a scene of its own. The very first draw has one too, because its pieces make a whole hero.</summary>
    private static bool IsRare(Summoned find) => find == SummonPools.First || find.Hero > 0 || ItemRange.IsCard(find.Item) && StarsOf(find) >= Rare;

    private static int StarsOf(Summoned find) => UDataManager.GetValueById<UDataItem>(find.Hero > 0 ? find.Hero : find.Item)?.stars ?? 1;

    private void Prepare()
    {
        introduced = null;
        yuanHuanAnim.Close();
        Tween.KillAll(tf_gate);
        tf_gate.AnchoredPosition = tf_gate.AnchoredPosition with { X = 0 };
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
        foreach (var find in won.Where(find => find.Hero > 0)) HeroEntrance.Preload(find.Hero);
    }

    private IEnumerator Play()
    {
        // The light hints at how rare the best find is, but not at what it is.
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
        isStepSkipped = false;
        simpleCard.Object.Show();
        simpleCard.Deal(find.Item, find.Count);
        simpleCard.Transform.LocalScale = new Vector3(0.1f);
        Tween.Scale(simpleCard.Transform, 1, 0.45f).Eased(Ease.OutBack).Unscaled();
        SoundManager.Play("summon.card1");
        yield return Pause(0.5f);
        yield return StartRoutine(TurnSlowly(simpleCard, find));
        yield return Pause(0.5f);
    }

    /// <summary>Turns a card over after some light has leaked out from under it. Before a rare one the ring goes dark and the music stops.</summary>
    private IEnumerator TurnSlowly(DrawnCard card, Summoned find)
    {
        var stars = StarsOf(find);
        card.HintGlow(0.4f + stars * 0.12f, 0.25f);
        SoundManager.Play("draw.leak" + Texts.Of(stars));
        if (IsRare(find)) yuanHuanAnim.Darken();
        yield return Pause(0.3f);
        if (IsRare(find))
        {
            SoundManager.self.LowerMusic(0);
            yield return Pause(SecondsBeforeRareFind);
            Burst(stars);
        }
        card.Turn();
        Introduce(find);
        SoundManager.self.LowerMusic(MusicVolume);
        yield return Pause(0.35f);
    }

    /// <summary>Shows a hero in the ring: first the silhouette, in silence, then the hero in full.</summary>
    private IEnumerator ShowHero(Summoned find, float x)
    {
        isStepSkipped = false;
        SoundManager.self.LowerMusic(0);
        yuanHuanAnim.Shine(Color.White);
        hero.Approach(find.Hero, x, ShadowSeconds);
        yield return Pause(ShadowSeconds);
        // A press during the silhouette must not skip the hero too.
        isStepSkipped = false;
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
        sparks.Replay();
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
        else words.ShowItem(find);
        // Play no sound when the player returns later to a show that was interrupted.
        if (IsRunning || isSkipped) SoundManager.Play(find.Hero > 0 ? "summon.hero" : "summon.rank" + Texts.Of(StarsOf(find)));
    }

    /// <summary>Shows the find that stays in the ring.</summary>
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

    /// <summary>Waits, but ends early when the player skips the step.</summary>
    private Wait Pause(float seconds)
    {
        var end = Time.UnscaledNow + seconds;
        return Wait.Until(() => isStepSkipped || Time.UnscaledNow >= end);
    }
}
