namespace Engine;

/// <summary>Plays one layer of an animator: knows which state plays, since when, and what comes next.</summary>
internal sealed class LayerPlayer(Animator animator, MachineLayer layer, int index)
{
    private const float PickBlendSeconds = 0.12f;

    private MachineState state = layer.States[0];
    private StateMotion motion = null!;
    private double time;
    private bool hasEntered;
    private float lastStep;
    private double callsMadeUntil;
    private MachineState? requestedState;
    private float requestedStart;

    private MachineState? previousState;
    private StateMotion? previousMotion;
    private double previousTime;
    private float remainingCrossFade;

    private float remainingBlend;
    private float blendLength;

    public MachineLayer Layer => layer;
    public int Index => index;
    public StateMotion Motion => motion;
    /// <summary>Seconds into the clip, within its length.</summary>
    public float ClipTime => (float)(motion.Loops ? time % motion.Length : Math.Min(time, motion.Length));
    /// <summary>How far the previous look has been blended into the clip, from 0 to 1.</summary>
    public float BlendProgress => remainingBlend > 0 ? 1 - remainingBlend / blendLength : 1;
    /// <summary>Raised by one whenever a blend into another clip begins.</summary>
    public int BlendCount { get; private set; }

    /// <summary>The state to report; during a cross-fade still the old one.</summary>
    public StateInfo Info => remainingCrossFade > 0
        ? new StateInfo(previousState!, previousMotion!.Length, previousTime, previousMotion.Loops)
        : CurrentInfo;

    private StateInfo CurrentInfo => new(state, motion.Length, time, motion.Loops);

    /// <summary>
    /// Goes back to the first state. The next update enters it, unless another state was asked for or a transition is open by then.
    /// </summary>
    public void Reset()
    {
        state = FirstState();
        motion = animator.PlayableStates.PickMotion(state, animator.Parameters);
        time = 0;
        hasEntered = false;
        requestedState = null;
        remainingCrossFade = 0;
        remainingBlend = 0;
    }

    private MachineState FirstState()
    {
        foreach (var candidate in layer.States)
        {
            if (animator.PlayableStates.Has(candidate)) return candidate;
        }
        return layer.States[0];
    }

    /// <summary>Calls OnExit for the current state. Returns false if that made the animator start anew.</summary>
    public bool ExitState()
    {
        if (!hasEntered) return true;
        return animator.CallBehaviours(state, CurrentInfo, index,
            static (behaviour, animator, info, layer) => behaviour.OnExit(animator, info, layer));
    }

    public void Play(MachineState next, float normalisedTime) => (requestedState, requestedStart) = (next, normalisedTime);

    public void Update(float step)
    {
        lastStep = step;
        time += step * state.Speed;
        remainingBlend -= step;
        if (remainingCrossFade > 0)
        {
            remainingCrossFade -= step;
            previousTime += step * previousState!.Speed;
        }
        if (hasEntered && state.Calls.Count > 0 && !RunCalls()) return;
        var next = requestedState;
        requestedState = null;
        if (!hasEntered)
        {
            hasEntered = true;
            var firstState = next ?? FindOpenTransition()?.Target ?? state;
            var start = next == null ? NormalisedStartOf(firstState) : requestedStart;
            EnterState(firstState, start, blendSeconds: 0);
        }
        else if (next != null)
        {
            SwitchState(next, requestedStart, crossFadeSeconds: 0, next.Fade);
        }
        else if (FindOpenTransition() is { } transition)
        {
            SwitchState(transition.Target, NormalisedStartOf(transition.Target), transition.Fade, transition.Fade);
        }
        else
        {
            PickMotion();
            animator.CallBehaviours(state, CurrentInfo, index,
                static (behaviour, animator, info, layer) => behaviour.OnUpdate(animator, info, layer));
        }
    }

    private float NormalisedStartOf(MachineState next) => next.HasPhaseOffset ? animator.PhaseOffset : 0;

    private void SwitchState(MachineState next, float normalisedTime, float crossFadeSeconds, float blendSeconds)
    {
        // OnExit may have hidden the object: then no other state is entered.
        if (!ExitState()) return;
        previousState = state;
        previousMotion = motion;
        previousTime = time;
        remainingCrossFade = crossFadeSeconds;
        EnterState(next, normalisedTime, blendSeconds);
    }

    private void EnterState(MachineState next, float normalisedTime, float blendSeconds)
    {
        state = next;
        motion = animator.PlayableStates.PickMotion(state, animator.Parameters);
        time = normalisedTime * motion.Length;
        // A little before the start, so that a call at 0 is made too.
        callsMadeUntil = time - 1e-6;
        StartBlend(blendSeconds);
        animator.CallBehaviours(state, CurrentInfo, index,
            static (behaviour, animator, info, layer) => behaviour.OnEnter(animator, info, layer));
    }

    /// <summary>Makes the calls whose times have passed since the last update. Returns false if one made the animator start anew.</summary>
    private bool RunCalls()
    {
        var fromTime = callsMadeUntil;
        callsMadeUntil = time;
        foreach (var (normalisedTime, call) in state.Calls)
        {
            if (CountPasses(time, normalisedTime) > CountPasses(fromTime, normalisedTime) && !animator.Call(call)) return false;
        }
        return true;
    }

    /// <summary>How often playback has passed a normalised time of the clip.</summary>
    private int CountPasses(double seconds, float normalisedTime)
    {
        var passedRounds = seconds / motion.Length - normalisedTime;
        if (passedRounds < 0) return 0;
        return motion.Loops ? (int)passedRounds + 1 : 1;
    }

    private Transition? FindOpenTransition()
    {
        foreach (var transition in state.Transitions)
        {
            if (transition.IsOpen(time / motion.Length, animator.Parameters) && animator.PlayableStates.Has(transition.Target)) return transition;
        }
        return null;
    }

    /// <summary>
    /// Changes to another clip of the same state if a parameter picks one. The progress within the clip is kept, so that footsteps stay in
    /// rhythm.
    /// </summary>
    private void PickMotion()
    {
        var pickedMotion = animator.PlayableStates.PickMotion(state, animator.Parameters);
        if (pickedMotion == motion) return;
        var lengthRatio = pickedMotion.Length / motion.Length;
        // Scale both, so that no call is made twice.
        time *= lengthRatio;
        callsMadeUntil *= lengthRatio;
        motion = pickedMotion;
        StartBlend(PickBlendSeconds);
    }

    private void StartBlend(float seconds)
    {
        // Count the current step too: a blend that stood still for a frame would be visible.
        blendLength = seconds;
        remainingBlend = seconds - lastStep;
        if (remainingBlend > 0) BlendCount++;
    }
}
