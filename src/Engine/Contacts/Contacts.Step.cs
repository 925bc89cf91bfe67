using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The physics steps: find which bodies have entered, stay in or have left a trigger box.</summary>
public static partial class Contacts
{
    private static readonly Dictionary<(int, int), Touch> TouchesByPair = [];
    /// <summary>The touches that the last search no longer found, and those that it found.</summary>
    private static readonly List<Touch> EndedTouches = [], LastingTouches = [];
    private static readonly Stack<Touch> UnusedTouches = new();
    private static float unsteppedTime;
    private static int searchCount;
    /// <summary>Whether a body has moved, come or gone since touches were last searched for.</summary>
    internal static bool HasChanged { get; set; }

    private sealed class Touch
    {
        public ContactBody A = null!;
        public ContactBody B = null!;
        public int ActivationIdA;
        public int ActivationIdB;
        public int LastSearch;
        /// <summary>Which of the two bodies has been told of the touch. Only those are told of its end.</summary>
        public bool IsNotifiedA;
        public bool IsNotifiedB;

        public bool IsActiveA => A.ActivationId == ActivationIdA;
        public bool IsActiveB => B.ActivationId == ActivationIdB;
    }

    /// <summary>Runs as many physics steps as the frame's game time covers.</summary>
    internal static void Step()
    {
        if (hasGaps) RemoveGaps();
        hasGaps = false;
        if (Time.Step == 0) return;
        unsteppedTime += Time.Step;
        // Layers may have changed since the last frame; within a frame only movement counts.
        HasChanged = true;
        // The tolerance keeps rounding from costing a step.
        while (unsteppedTime >= Time.PhysicsStep - 1e-6f)
        {
            unsteppedTime -= Time.PhysicsStep;
            RunPhysicsStep();
        }
    }

    private static void RunPhysicsStep()
    {
        foreach (ref readonly var interval in CollectionsMarshal.AsSpan(SortedIntervals))
        {
            if (interval.ActivationId == interval.Body.ActivationId) interval.Body.Refresh();
        }
        // While nothing moves, as in most of the short steps of slow motion, the last result is still valid.
        if (HasChanged) FindTouches();
        HasChanged = false;

        // Handlers may hide or add bodies. Such changes are reported in the next step.
        // Report ends first: a body that was hidden and shown again within a frame leaves before it enters.
        foreach (var touch in EndedTouches)
        {
            if (touch.IsNotifiedA && touch.IsActiveA) Notify(touch.A, touch.B.Object, Phase.Exit);
            if (touch.IsNotifiedB && touch.IsActiveB) Notify(touch.B, touch.A.Object, Phase.Exit);
        }
        foreach (var touch in LastingTouches)
        {
            if (touch.IsActiveA && touch.IsActiveB) NotifyTouch(touch.A, touch.B, ref touch.IsNotifiedA);
            // Check again: the first handler may have hidden either body.
            if (touch.IsActiveA && touch.IsActiveB) NotifyTouch(touch.B, touch.A, ref touch.IsNotifiedB);
        }
        foreach (var touch in EndedTouches) RemoveTouch(touch);
        EndedTouches.Clear();
    }

    private static void RemoveTouch(Touch touch)
    {
        TouchesByPair.Remove((touch.ActivationIdA, touch.ActivationIdB));
        // A pooled touch must not keep destroyed bodies in memory.
        touch.A = null!;
        touch.B = null!;
        UnusedTouches.Push(touch);
    }

    private static void FindTouches()
    {
        searchCount++;
        SortAlongZ();
        var intervals = CollectionsMarshal.AsSpan(SortedIntervals);
        for (var i = 0; i < intervals.Length; i++)
        {
            var (body, end) = (intervals[i].Body, intervals[i].MaxZ);
            for (var j = i + 1; j < intervals.Length && intervals[j].MinZ <= end; j++)
            {
                var otherBody = intervals[j].Body;
                // Always in the same order, because the ids of both are the key of their touch.
                var (a, b) = body.ActivationId < otherBody.ActivationId ? (body, otherBody) : (otherBody, body);
                if (!a.MayTouch(b) || a.IsFlat != b.IsFlat) continue;
                if (!a.IsTrigger && !b.IsTrigger) continue;
                if (a.Object == b.Object || !Layers.CanCollide(a.Object.Layer, b.Object.Layer) || !a.Touches(b)) continue;
                FindOrAdd(a, b).LastSearch = searchCount;
            }
        }
        LastingTouches.Clear();
        foreach (var touch in TouchesByPair.Values)
        {
            if (touch.LastSearch == searchCount) LastingTouches.Add(touch);
            else EndedTouches.Add(touch);
        }
    }

    private static Touch FindOrAdd(ContactBody a, ContactBody b)
    {
        if (TouchesByPair.TryGetValue((a.ActivationId, b.ActivationId), out var existingTouch)) return existingTouch;
        var touch = UnusedTouches.Count > 0 ? UnusedTouches.Pop() : new Touch();
        touch.A = a;
        touch.B = b;
        touch.ActivationIdA = a.ActivationId;
        touch.ActivationIdB = b.ActivationId;
        touch.IsNotifiedA = false;
        touch.IsNotifiedB = false;
        TouchesByPair.Add((a.ActivationId, b.ActivationId), touch);
        return touch;
    }

    private static void RemoveGaps() => SortedIntervals.RemoveAll(static interval => interval.ActivationId != interval.Body.ActivationId);

    /// <summary>Sorts the bodies along z. Their order hardly changes from step to step, so an insertion sort is quick.</summary>
    private static void SortAlongZ()
    {
        RemoveGaps();
        var intervals = CollectionsMarshal.AsSpan(SortedIntervals);
        for (var i = 0; i < intervals.Length; i++)
        {
            var interval = intervals[i];
            interval.MinZ = interval.Body.Min.Z;
            interval.MaxZ = interval.Body.Max.Z;
            var index = i;
            while (index > 0 && intervals[index - 1].MinZ > interval.MinZ)
            {
                intervals[index] = intervals[index - 1];
                index--;
            }
            intervals[index] = interval;
        }
        foreach (var body in MovedBodies) body.HasMoved = false;
        MovedBodies.Clear();
    }

    private enum Phase { Enter, Stay, Exit }

    private static void NotifyTouch(ContactBody body, ContactBody other, ref bool isNotified)
    {
        var phase = isNotified ? Phase.Stay : Phase.Enter;
        isNotified = true;
        Notify(body, other.Object, phase);
    }

    private static void Notify(ContactBody body, SceneObject otherObject, Phase phase)
    {
        var components = body.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var listener = components[i];
            // Disabled components are told too: disabling only stops their frames.
            if (!listener.Type.HandlesTriggers || listener.IsDestroyed || !listener.Object.ActiveInTree) continue;
            try
            {
                if (phase == Phase.Enter) listener.OnTriggerEnter(otherObject);
                else if (phase == Phase.Stay) listener.OnTriggerStay(otherObject);
                else listener.OnTriggerExit(otherObject);
            }
            catch (Exception error)
            {
                Log.Error($"{listener}: {error}");
            }
        }
    }
}
