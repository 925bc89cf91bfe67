namespace Engine;

/// <summary>Poses the figures below an animator from its layers' clips.</summary>
internal sealed class JointPlayer
{
    /// <summary>What one layer showed last.</summary>
    private sealed class ShownLayer(MachineLayer layer)
    {
        public readonly MachineLayer Layer = layer;
        public StateMotion? Motion;
        public JointClip? Clip;
        public float Time;
        public float Share;
        public int Fades;
        public Pose? From;
        /// <summary>Only for the layers after the first: the layer's own pose, and the joints that it takes from there.</summary>
        public Pose? Own;
        public int[] Joints = [];
    }

    private readonly List<Figure> figures = [];
    private Skeleton? skeleton;
    private Pose? pose;
    private ShownLayer[] shownLayers = [];
    private int version;

    /// <summary>The path of the model whose clips are played; empty for none.</summary>
    public string Clips { get; private set; } = "";

    /// <summary>
    /// Finds the figures below the animator that no other animator moves. Returns whether their clips are other ones than before.
    /// </summary>
    public bool Bind(Animator animator)
    {
        figures.Clear();
        animator.Object.GetAllInChildren(figures, true);
        for (var i = figures.Count - 1; i >= 0; i--)
        {
            if (figures[i].model?.Skeleton == null || figures[i].GetInParents<Animator>(true) != animator) figures.RemoveAt(i);
        }
        var model = figures.Count > 0 ? figures[0].model : null;
        if (skeleton != model?.Skeleton)
        {
            skeleton = model?.Skeleton;
            pose = skeleton == null ? null : new Pose(skeleton);
            shownLayers = [];
        }
        var before = Clips;
        Clips = animator.clips != "" || model == null ? animator.clips : (model.ClipSource ?? model).Path;
        return Clips != before;
    }

    public void Show(LayerPlayer[] layers)
    {
        if (pose == null || layers.Length == 0) return;
        if (shownLayers.Length != layers.Length || shownLayers[0].Layer != layers[0].Layer) shownLayers = Array.ConvertAll(layers, CreateShownLayer);
        var hasChanged = false;
        for (var i = 0; i < layers.Length; i++) hasChanged |= UpdateShownLayer(shownLayers[i], layers[i]);
        if (hasChanged)
        {
            for (var i = 0; i < shownLayers.Length; i++) Read(shownLayers[i]);
            version++;
        }
        var clip = shownLayers[0].Share >= 1 ? shownLayers[0].Clip : null;
        for (var i = 1; i < shownLayers.Length; i++)
        {
            if (shownLayers[i].Clip != null) clip = null;
        }
        foreach (var figure in figures)
        {
            if (figure.IsActive) figure.Show(pose, version, clip, shownLayers[0].Time);
        }
    }

    private ShownLayer CreateShownLayer(LayerPlayer layer)
    {
        var shown = new ShownLayer(layer.Layer);
        if (layer.Index == 0) return shown;
        shown.Own = new Pose(skeleton!);
        var first = layer.Layer.Joint == null ? 0 : skeleton!.Find(layer.Layer.Joint);
        if (first < 0) Log.Error($"{Clips} has no joint {layer.Layer.Joint}");
        else shown.Joints = [.. Enumerable.Range(first, skeleton!.Names.Length - first).Where(joint => skeleton.IsBelow(joint, first))];
        return shown;
    }

    private bool UpdateShownLayer(ShownLayer shown, LayerPlayer layer)
    {
        if (shown.Fades != layer.Fades)
        {
            shown.Fades = layer.Fades;
            (shown.From ??= new Pose(skeleton!)).CopyFrom(pose!);
        }
        var isNew = shown.Motion != layer.Motion;
        if (isNew)
        {
            shown.Motion = layer.Motion;
            shown.Clip = ClipOf(layer.Motion);
        }
        var (time, share) = (layer.ClipTime, layer.Share);
        if (shown.Clip == null || !isNew && time == shown.Time && share == shown.Share) return false;
        shown.Time = time;
        shown.Share = share;
        return true;
    }

    private JointClip? ClipOf(StateMotion motion)
    {
        if (motion.JointClip == null || Content.Model(Clips)?.Clips.GetValueOrDefault(motion.JointClip) is not JointClip clip) return null;
        if (clip.Joints.SequenceEqual(skeleton!.Names)) return clip;
        Log.Error($"{figures[0]}: the clips of {Clips} move other joints");
        return null;
    }

    private void Read(ShownLayer shown)
    {
        // A state without a clip leaves the joints as they are.
        if (shown.Clip == null) return;
        var into = shown.Own ?? pose!;
        shown.Clip.Read(shown.Time, into.Turns, into.Places);
        if (shown.Share < 1) into.BlendFrom(shown.From!, shown.Share);
        foreach (var joint in shown.Joints) (pose!.Turns[joint], pose.Places[joint]) = (into.Turns[joint], into.Places[joint]);
    }
}
