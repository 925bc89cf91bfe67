using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The physics steps: find which bodies have entered, stay in or have left a trigger box.</summary>
public static partial class Contacts
{
    private static readonly Dictionary<(int, int), Touch> Touching = [];
    /// <summary>The touches that the last search no longer found, and those that it found.</summary>
    private static readonly List<Touch> Ended = [], Lasting = [];
    private static readonly Stack<Touch> Spare = new();
    private static float unsteppedTime;
    private static int searchCount;
    /// <summary>Whether a body has moved, come or gone since touches were last searched for.</summary>
    internal static bool HasChanged { get; set; }

    private sealed class Touch
    {
        public ContactBody A = null!;
        public ContactBody B = null!;
        public int LifeA;
        public int LifeB;
        public int LastSearch;
        /// <summary>Which of the two bodies has been told of the touch. Only those are told of its end.</summary>
        public bool KnowsA;
        public bool KnowsB;

        public bool HasA => A.Life == LifeA;
        public bool HasB => B.Life == LifeB;
    }

    /// <summary>Runs as many physics steps as the frame's game time covers.</summary>
    internal static void Step()
    {
        if (hasGaps) SortedByZ.RemoveAll(static at => at.Life != at.Body.Life);
        hasGaps = false;
        if (Time.Step == 0) return;
        unsteppedTime += Time.Step;
        // Layers may have changed since the last frame; within a frame only movement counts.
        HasChanged = true;
        // The tolerance keeps rounding from costing a step.
        while (unsteppedTime >= Time.PhysicsStep - 1e-6f)
        {
            unsteppedTime -= Time.PhysicsStep;
            RunStep();
        }
    }

    private static void RunStep()
    {
        foreach (ref readonly var at in CollectionsMarshal.AsSpan(SortedByZ))
        {
            if (at.Life == at.Body.Life) at.Body.Refresh();
        }
        // While nothing moves, as in most of the short steps of slow motion, the last result is still valid.
        if (HasChanged) FindTouches();
        HasChanged = false;

        // Handlers may hide or add bodies. Such changes are reported in the next step.
        // Report ends first: a body that was hidden and shown again within a frame leaves before it enters.
        foreach (var touch in Ended)
        {
            if (touch.KnowsA && touch.HasA) Notify(touch.A, touch.B.Object, Phase.Exit);
            if (touch.KnowsB && touch.HasB) Notify(touch.B, touch.A.Object, Phase.Exit);
        }
        foreach (var touch in Lasting)
        {
            if (touch.HasA && touch.HasB) NotifyTouch(touch.A, touch.B, ref touch.KnowsA);
            if (touch.HasA && touch.HasB) NotifyTouch(touch.B, touch.A, ref touch.KnowsB);
        }
        foreach (var touch in Ended) Forget(touch);
        Ended.Clear();
    }

    private static void Forget(Touch touch)
    {
        Touching.Remove((touch.LifeA, touch.LifeB));
        // A pooled touch must not keep destroyed bodies in memory.
        touch.A = touch.B = null!;
        Spare.Push(touch);
    }

    private static void FindTouches()
    {
        searchCount++;
        PutInOrder();
        var stretches = CollectionsMarshal.AsSpan(SortedByZ);
        for (var i = 0; i < stretches.Length; i++)
        {
            var (one, to) = (stretches[i].Body, stretches[i].To);
            for (var j = i + 1; j < stretches.Length && stretches[j].From <= to; j++)
            {
                var other = stretches[j].Body;
                var (a, b) = one.Life < other.Life ? (one, other) : (other, one);
                if (!a.MayTouch(b) || !(a.IsTrigger || b.IsTrigger) || a.IsFlat != b.IsFlat) continue;
                if (a.Object == b.Object || !Layers.Collide(a.Object.Layer, b.Object.Layer) || !a.Touches(b)) continue;
                FindOrAdd(a, b).LastSearch = searchCount;
            }
        }
        Lasting.Clear();
        foreach (var touch in Touching.Values) (touch.LastSearch == searchCount ? Lasting : Ended).Add(touch);
    }

    private static Touch FindOrAdd(ContactBody a, ContactBody b)
    {
        if (Touching.TryGetValue((a.Life, b.Life), out var known)) return known;
        var touch = Spare.Count > 0 ? Spare.Pop() : new Touch();
        touch.A = a;
        touch.B = b;
        touch.LifeA = a.Life;
        touch.LifeB = b.Life;
        touch.KnowsA = false;
        touch.KnowsB = false;
        Touching.Add((a.Life, b.Life), touch);
        return touch;
    }

    /// <summary>Sorts the bodies along z. Their order hardly changes from step to step, so an insertion sort is quick.</summary>
    private static void PutInOrder()
    {
        SortedByZ.RemoveAll(static at => at.Life != at.Body.Life);
        var stretches = CollectionsMarshal.AsSpan(SortedByZ);
        for (var i = 0; i < stretches.Length; i++)
        {
            var moving = stretches[i];
            moving.From = moving.Body.Min.Z;
            moving.To = moving.Body.Max.Z;
            var at = i;
            for (; at > 0 && stretches[at - 1].From > moving.From; at--) stretches[at] = stretches[at - 1];
            stretches[at] = moving;
        }
        foreach (var body in Moved) body.HasMoved = false;
        Moved.Clear();
    }

    private enum Phase { Enter, Stay, Exit }

    private static void NotifyTouch(ContactBody body, ContactBody other, ref bool knows)
    {
        var phase = knows ? Phase.Stay : Phase.Enter;
        knows = true;
        Notify(body, other.Object, phase);
    }

    private static void Notify(ContactBody body, SceneObject other, Phase phase)
    {
        var components = body.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var listener = components[i];
            // Disabled components are told too: disabling only stops their frames.
            if (!listener.Type.HandlesTriggers || listener.IsDestroyed || !listener.Object.ActiveInTree) continue;
            try
            {
                if (phase == Phase.Enter) listener.OnTriggerEnter(other);
                else if (phase == Phase.Stay) listener.OnTriggerStay(other);
                else listener.OnTriggerExit(other);
            }
            catch (Exception error)
            {
                Log.Error($"{listener}: {error}");
            }
        }
    }
}
