namespace Engine;

/// <summary>Plays one layer of an animator: knows which state plays, since when, and what comes next.</summary>
internal sealed class LayerPlayer(Animator animator, MachineLayer layer, int index)
{
    private const float PickFadeSeconds = 0.12f;

    private MachineState state = layer.States[0];
    private StateMotion motion = null!;
    private double time;
    private bool hasEntered;
    private float lastStep;
    private double callsMadeUntil;
    private MachineState? wanted;
    private float wantedStart;

    private MachineState? old;
    private StateMotion? oldMotion;
    private double oldTime;
    private float crossFadeLeft;

    private float fadeLeft;
    private float fadeLength;

    public MachineLayer Layer => layer;
    public int Index => index;
    public StateMotion Motion => motion;
    /// <summary>Seconds into the clip, within its length.</summary>
    public float ClipTime => (float)(motion.Loops ? time % motion.Length : Math.Min(time, motion.Length));
    /// <summary>How far the previous look has been blended into the clip, from 0 to 1.</summary>
    public float Share => fadeLeft > 0 ? 1 - fadeLeft / fadeLength : 1;
    /// <summary>Raised by one whenever a blend into another clip begins.</summary>
    public int Fades { get; private set; }

    /// <summary>The state to report; during a cross-fade still the old one.</summary>
    public StateInfo Info => crossFadeLeft > 0 ? new StateInfo(old!, oldMotion!.Length, oldTime, oldMotion.Loops) : OwnInfo;

    private StateInfo OwnInfo => new(state, motion.Length, time, motion.Loops);

    /// <summary>
    /// Goes back to the first state. The next update enters it, unless another state was asked for or a transition is open by then.
    /// </summary>
    public void Begin()
    {
        state = FirstState();
        motion = animator.PlayableStates.Motion(state, animator.Parameters);
        time = 0;
        hasEntered = false;
        wanted = null;
        crossFadeLeft = 0;
        fadeLeft = 0;
    }

    private MachineState FirstState()
    {
        foreach (var one in layer.States)
        {
            if (animator.PlayableStates.Has(one)) return one;
        }
        return layer.States[0];
    }

    /// <summary>Calls OnExit for the current state. Returns false if that made the animator start anew.</summary>
    public bool Leave()
        => !hasEntered || animator.CallBehaviours(state, OwnInfo, index, static (behaviour, animator, info, layer) => behaviour.OnExit(animator, info, layer));

    public void Play(MachineState next, float at) => (wanted, wantedStart) = (next, at);

    public void Update(float step)
    {
        lastStep = step;
        time += step * state.Speed;
        fadeLeft -= step;
        if (crossFadeLeft > 0)
        {
            crossFadeLeft -= step;
            oldTime += step * old!.Speed;
        }
        if (hasEntered && state.Calls.Count > 0 && !RunCalls()) return;
        var next = wanted;
        wanted = null;
        if (!hasEntered)
        {
            hasEntered = true;
            var first = next ?? FindOpenTransition()?.To ?? state;
            Enter(first, next == null ? StartOf(first) : wantedStart, 0);
        }
        else if (next != null)
        {
            Switch(next, wantedStart, 0, next.Fade);
        }
        else if (FindOpenTransition() is { } transition)
        {
            Switch(transition.To, StartOf(transition.To), transition.Fade, transition.Fade);
        }
        else
        {
            PickMotion();
            animator.CallBehaviours(state, OwnInfo, index, static (behaviour, animator, info, layer) => behaviour.OnUpdate(animator, info, layer));
        }
    }

    private float StartOf(MachineState next) => next.HasPhaseOffset ? animator.PhaseOffset : 0;

    private void Switch(MachineState next, float at, float crossFade, float fade)
    {
        // OnExit may have hidden the object: then no other state is entered.
        if (!Leave()) return;
        old = state;
        oldMotion = motion;
        oldTime = time;
        crossFadeLeft = crossFade;
        Enter(next, at, fade);
    }

    private void Enter(MachineState next, float at, float fade)
    {
        state = next;
        motion = animator.PlayableStates.Motion(state, animator.Parameters);
        time = at * motion.Length;
        // A little before the start, so that a call at 0 is made too.
        callsMadeUntil = time - 1e-6;
        Fade(fade);
        animator.CallBehaviours(state, OwnInfo, index, static (behaviour, animator, info, layer) => behaviour.OnEnter(animator, info, layer));
    }

    private bool RunCalls()
    {
        var before = callsMadeUntil;
        callsMadeUntil = time;
        foreach (var (at, call) in state.Calls)
        {
            if (CountPasses(time, at) > CountPasses(before, at) && !animator.Call(call)) return false;
        }
        return true;
    }

    /// <summary>How often playback has passed a share of the clip.</summary>
    private int CountPasses(double seconds, float at)
    {
        var passed = seconds / motion.Length - at;
        return passed < 0 ? 0 : motion.Loops ? (int)passed + 1 : 1;
    }

    private Transition? FindOpenTransition()
    {
        foreach (var transition in state.Transitions)
        {
            if (transition.IsOpen(time / motion.Length, animator.Parameters) && animator.PlayableStates.Has(transition.To)) return transition;
        }
        return null;
    }

    /// <summary>
    /// Changes to another clip of the same state if a parameter picks one. The share of the clip that has played is kept, so that footsteps
    /// stay in rhythm.
    /// </summary>
    private void PickMotion()
    {
        var picked = animator.PlayableStates.Motion(state, animator.Parameters);
        if (picked == motion) return;
        var stretch = picked.Length / motion.Length;
        // Scale both, so that no call is made twice.
        time *= stretch;
        callsMadeUntil *= stretch;
        motion = picked;
        Fade(PickFadeSeconds);
    }

    private void Fade(float seconds)
    {
        // Count the current step too: a blend that stood still for a frame would be visible.
        fadeLength = seconds;
        fadeLeft = seconds - lastStep;
        if (fadeLeft > 0) Fades++;
    }
}
