using System.Collections;
using System.Numerics;

namespace Game.Screens;

/// <summary>
/// Shows what a summon has brought; the player already has it. The ring opens with a light that hints at the result, the cards are turned
/// over, and each rare find has a scene of its own. A press skips the current step, <see cref="Skip"/> all of them.
/// </summary>
public sealed partial class SummonReveal : Component
{
    private const int PlainStars = 3, RareStars = 4, BestStars = 5;
    private const float OpeningSeconds = 0.75f;
    private const float RareRevealDelaySeconds = 0.55f;
    /// <summary>How long a hero is only a silhouette in the ring.</summary>
    private const float SilhouetteSeconds = 0.8f;
    private const float MusicVolume = 0.3f;

    /// <summary>From the click until the ring opens.</summary>
    public float showCardDelay = 0.5f;
    /// <summary>The ring with its light. It moves to the hero who stands in it.</summary>
    public UIRect tf_gate;
    public SummonGate yuanHuanAnim;
    /// <summary>Rays that turn behind a rare find, in its color.</summary>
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

    private Summoned[] results = [];
    private Action onFinished;
    private bool isStepSkipped;
    private bool isSkipped;
    /// <summary>The find that the texts describe.</summary>
    private Summoned? describedResult;

    public bool IsRunning { get; private set; }

    private bool IsSingle => results.Length == 1;

    public void Show(IReadOnlyList<Summoned> results, Action onFinished)
    {
        this.results = [.. results];
        this.onFinished = onFinished;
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
        FinishShow();
    }

    /// <summary>If the screen was hidden during the show, everything is open when it returns.</summary>
    protected override void OnEnabled()
    {
        if (IsRunning) FinishShow();
    }

    /// <summary>Whether a find has a scene of its own. The very first draw has one too, because its pieces make a whole hero.</summary>
    private static bool IsRare(Summoned result)
        => result == SummonPools.First || result.Hero > 0 || (ItemRange.IsCard(result.Item) && StarsOf(result) >= RareStars);

    private static int StarsOf(Summoned result) => UDataManager.GetValueById<UDataItem>(result.Hero > 0 ? result.Hero : result.Item)?.stars ?? 1;

    private void Prepare()
    {
        describedResult = null;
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
        foreach (var result in results.Where(result => result.Hero > 0)) HeroEntrance.Preload(result.Hero);
    }

    private IEnumerator Play()
    {
        // The light hints at how rare the best find is, but not at what it is.
        var bestStars = results.Where(IsRare).Select(result => result.Hero > 0 ? BestStars : StarsOf(result)).DefaultIfEmpty(PlainStars).Max();
        yuanHuanAnim.Shine(Palette.OfStars(bestStars));
        yuanHuanAnim.SwellSeal(showCardDelay);
        yield return Pause(showCardDelay);
        SoundManager.Play("summon.door");
        yuanHuanAnim.Open();
        yield return Pause(OpeningSeconds);
        yield return StartRoutine(IsSingle ? PlaySingle() : PlayTen());
        FinishShow();
    }

    private IEnumerator PlaySingle()
    {
        var result = results[0];
        if (result.Hero > 0)
        {
            yield return StartRoutine(ShowHero(result, 0));
            yield break;
        }
        isStepSkipped = false;
        simpleCard.Object.Show();
        simpleCard.Deal(result.Item, result.Count);
        simpleCard.Transform.LocalScale = new Vector3(0.1f);
        Tween.Scale(simpleCard.Transform, 1, 0.45f).Eased(Ease.OutBack).Unscaled();
        SoundManager.Play("summon.card1");
        yield return Pause(0.5f);
        yield return StartRoutine(TurnSlowly(simpleCard, result));
        yield return Pause(0.5f);
    }

    /// <summary>Turns a card over after some light has leaked out from under it. Before a rare one the ring goes dark and the music stops.</summary>
    private IEnumerator TurnSlowly(DrawnCard card, Summoned result)
    {
        var stars = StarsOf(result);
        card.HintGlow(0.4f + stars * 0.12f, 0.25f);
        SoundManager.Play("draw.leak" + Texts.Of(stars));
        if (IsRare(result)) yuanHuanAnim.Darken();
        yield return Pause(0.3f);
        if (IsRare(result))
        {
            SoundManager.self.LowerMusic(0);
            yield return Pause(RareRevealDelaySeconds);
            ShowBurst(stars);
        }
        card.Flip();
        ShowInfo(result);
        SoundManager.self.LowerMusic(MusicVolume);
        yield return Pause(0.35f);
    }

    /// <summary>Shows a hero in the ring: first the silhouette, in silence, then the hero in full.</summary>
    private IEnumerator ShowHero(Summoned result, float x)
    {
        isStepSkipped = false;
        SoundManager.self.LowerMusic(0);
        yuanHuanAnim.Shine(Color.White);
        hero.Approach(result.Hero, x, SilhouetteSeconds);
        yield return Pause(SilhouetteSeconds);
        // A press during the silhouette must not skip the hero too.
        isStepSkipped = false;
        hero.Show(result.Hero, x);
        ShowBurst(StarsOf(result));
        ShowInfo(result);
        SoundManager.self.LowerMusic(MusicVolume);
        yield return Pause(1.2f);
    }

    private void ShowBurst(int stars)
    {
        var color = Palette.OfStars(stars);
        yuanHuanAnim.Shine(color);
        yuanHuanAnim.Flash();
        ShowRays(color);
        sparks.Replay();
    }

    private void ShowRays(Color color)
    {
        img_rays.color = Color.Lerp(color, Color.White, 0.4f).WithAlpha(img_rays.color.A);
        Tween.Fade(rays, 1, 0.3f).Unscaled();
    }

    private void ShowInfo(Summoned result)
    {
        describedResult = result;
        if (result.Hero > 0) words.ShowHero(result, greetings.Of(result.Hero));
        else words.ShowItem(result);
        // Play no sound when the player returns later to a show that was interrupted.
        if (IsRunning || isSkipped) SoundManager.Play(result.Hero > 0 ? "summon.hero" : "summon.rank" + Texts.Of(StarsOf(result)));
    }

    /// <summary>Shows the find that stays in the ring.</summary>
    private void KeepInRing(Summoned result, float x)
    {
        if (result.Hero > 0 && hero.ShownHero != result.Hero) hero.Show(result.Hero, x);
        if (describedResult != result) ShowInfo(result);
        if (!IsRare(result)) return;
        yuanHuanAnim.Shine(Palette.OfStars(StarsOf(result)));
        ShowRays(Palette.OfStars(StarsOf(result)));
    }

    private void FinishShow()
    {
        if (!IsRunning) return;
        IsRunning = false;
        StopAllRoutines();
        yuanHuanAnim.OpenAtOnce();
        if (IsSingle)
        {
            if (results[0].Hero == 0) ShowCardAtOnce(simpleCard, results[0]);
            KeepInRing(results[0], 0);
        }
        else
        {
            SettleRow();
        }
        obj_next.Hide();
        obj_skip.Hide();
        onFinished();
    }

    private void ShowCardAtOnce(DrawnCard card, Summoned result)
    {
        if (!card.Object.ActiveSelf) card.Deal(result.Item, result.Count);
        card.Object.Show();
        if (!card.IsOpen) card.Open();
        Tween.Scale(card.Transform, 1, 0.2f).Unscaled();
    }

    /// <summary>Waits, but ends early when the player skips the step.</summary>
    private Wait Pause(float seconds)
    {
        var endTime = Time.UnscaledNow + seconds;
        return Wait.Until(() => isStepSkipped || Time.UnscaledNow >= endTime);
    }
}
