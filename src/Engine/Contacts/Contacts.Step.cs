namespace Engine;

/// <summary>The physics steps: who entered, stays in or left a trigger box.</summary>
public static partial class Contacts
{
    private static readonly Dictionary<(int, int), Touch> Touching = [];
    private static readonly List<Touch> News = [];
    private static readonly List<ContactBody> Along = [];
    private static readonly Stack<Touch> Spare = new();
    private static float left;
    private static int round;
    /// <summary>Something has moved, come or gone since touches were last looked for.</summary>
    internal static bool HasChanged { get; set; }
    private static bool reordered;

    private sealed class Touch
    {
        public ContactBody A = null!;
        public ContactBody B = null!;
        public int LifeA;
        public int LifeB;
        public int SeenIn;
        /// <summary>Who has heard of it: only they hear of its end.</summary>
        public bool KnowsA;
        public bool KnowsB;
        public bool IsOver;

        public bool HasA => A.Life == LifeA;
        public bool HasB => B.Life == LifeB;
    }

    /// <summary>As many physics steps as the frame's game time covers.</summary>
    internal static void Step()
    {
        if (Time.Step == 0) return;
        left += Time.Step;
        // Layers may have changed since the last frame; within a frame only movement counts.
        HasChanged = true;
        // A hair's breadth, so that rounding never costs a step.
        while (left >= Time.PhysicsStep - 1e-6f)
        {
            left -= Time.PhysicsStep;
            RunStep();
        }
    }

    private static void RunStep()
    {
        foreach (var body in Bodies) body.Refresh();
        // While nothing moves, as in most of the short steps of a slow motion, the last answer stands.
        if (HasChanged) FindTouches();
        HasChanged = false;

        // Handlers may hide bodies or bring new ones: what they change is told in the next step.
        foreach (var touch in News)
        {
            if (touch.IsOver)
            {
                if (touch.KnowsA && touch.HasA) Tell(touch.A, touch.B.Object, Phase.Exit);
                if (touch.KnowsB && touch.HasB) Tell(touch.B, touch.A.Object, Phase.Exit);
                continue;
            }
            if (touch.HasA && touch.HasB) TellTouch(touch.A, touch.B, ref touch.KnowsA);
            if (touch.HasA && touch.HasB) TellTouch(touch.B, touch.A, ref touch.KnowsB);
        }
        News.RemoveAll(static touch => touch.IsOver && Forget(touch));
    }

    private static bool Forget(Touch touch)
    {
        // A spare one must not hold on to the dead.
        touch.A = touch.B = null!;
        Spare.Push(touch);
        return Touching.Remove((touch.LifeA, touch.LifeB));
    }

    private static void FindTouches()
    {
        round++;
        SortAlongTheLane();
        var bodies = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Along);
        for (var i = 0; i < bodies.Length; i++)
        {
            for (var j = i + 1; j < bodies.Length && bodies[j].Min.Z <= bodies[i].Max.Z; j++)
            {
                var (a, b) = bodies[i].Life < bodies[j].Life ? (bodies[i], bodies[j]) : (bodies[j], bodies[i]);
                if (!a.MayTouch(b) || !(a.IsTrigger || b.IsTrigger) || a.IsFlat != b.IsFlat) continue;
                if (a.Object == b.Object || !Layers.Meet(a.Object.Layer, b.Object.Layer) || !a.Touches(b)) continue;
                if (!Touching.TryGetValue((a.Life, b.Life), out var touch))
                {
                    touch = Spare.Count > 0 ? Spare.Pop() : new Touch();
                    (touch.A, touch.B, touch.LifeA, touch.LifeB, touch.KnowsA, touch.KnowsB) = (a, b, a.Life, b.Life, false, false);
                    Touching.Add((a.Life, b.Life), touch);
                }
                touch.SeenIn = round;
            }
        }
        // Ends first: what is hidden and shown again within a frame leaves before it enters.
        News.Clear();
        foreach (var touch in Touching.Values)
        {
            touch.IsOver = touch.SeenIn != round;
            if (touch.IsOver) News.Add(touch);
        }
        foreach (var touch in Touching.Values)
        {
            if (!touch.IsOver) News.Add(touch);
        }
    }

    /// <summary>Battles spread along z. From one step to the next hardly anything changes places, so insertion is quick.</summary>
    private static void SortAlongTheLane()
    {
        if (Along.Count != Live.Count || reordered)
        {
            Along.Clear();
            Along.AddRange(Live);
            reordered = false;
        }
        for (var i = 1; i < Along.Count; i++)
        {
            var body = Along[i];
            var at = i;
            for (; at > 0 && Along[at - 1].Min.Z > body.Min.Z; at--) Along[at] = Along[at - 1];
            Along[at] = body;
        }
    }

    private enum Phase { Enter, Stay, Exit }

    private static void TellTouch(ContactBody body, ContactBody other, ref bool knows)
    {
        var phase = knows ? Phase.Stay : Phase.Enter;
        knows = true;
        Tell(body, other.Object, phase);
    }

    private static void Tell(ContactBody body, SceneObject other, Phase phase)
    {
        var components = body.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var listener = components[i];
            // Its own switch stops a component's frames only.
            if (!listener.Type.HearsTriggers || listener.IsGone || !listener.Object.ActiveInTree) continue;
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
