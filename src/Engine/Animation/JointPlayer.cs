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
        public float BlendProgress;
        public int BlendCount;
        public Pose? BlendStart;
        /// <summary>The pose of this layer alone; null for the first layer, which poses the figures directly.</summary>
        public Pose? LayerPose;
        /// <summary>The joints that are copied from <see cref="LayerPose"/> to the figures.</summary>
        public int[] Joints = [];
    }

    private readonly List<Figure> figures = [];
    private Skeleton? skeleton;
    private Pose? pose;
    private ShownLayer[] shownLayers = [];
    private int version;

    /// <summary>The path of the model whose clips are played; empty for none.</summary>
    public string ClipsPath { get; private set; } = "";

    /// <summary>
    /// Finds the figures below the animator that no other animator moves. Returns whether their clips are other ones than before.
    /// </summary>
    public bool Bind(Animator animator)
    {
        figures.Clear();
        animator.Object.GetAllInChildren(figures, withHidden: true);
        for (var i = figures.Count - 1; i >= 0; i--)
        {
            if (figures[i].model?.Skeleton == null || figures[i].GetInParents<Animator>(withHidden: true) != animator) figures.RemoveAt(i);
        }
        var model = figures.Count > 0 ? figures[0].model : null;
        if (skeleton != model?.Skeleton)
        {
            skeleton = model?.Skeleton;
            pose = skeleton == null ? null : new Pose(skeleton);
            shownLayers = [];
        }
        var previousClips = ClipsPath;
        ClipsPath = animator.clips;
        if (ClipsPath == "" && model != null) ClipsPath = (model.ClipSource ?? model).Path;
        return ClipsPath != previousClips;
    }

    public void PoseFigures(LayerPlayer[] layers)
    {
        if (pose == null || layers.Length == 0) return;
        if (shownLayers.Length != layers.Length || shownLayers[0].Layer != layers[0].Layer) shownLayers = Array.ConvertAll(layers, CreateShownLayer);
        var hasChanged = false;
        for (var i = 0; i < layers.Length; i++) hasChanged |= UpdateShownLayer(shownLayers[i], layers[i]);
        if (hasChanged)
        {
            for (var i = 0; i < shownLayers.Length; i++) ReadPose(shownLayers[i]);
            version++;
        }
        var onlyClip = FindOnlyClip();
        foreach (var figure in figures)
        {
            if (figure.IsActive) figure.Show(pose, version, onlyClip, shownLayers[0].Time);
        }
    }

    /// <summary>The clip that alone makes up the pose; null if several are blended or another layer plays one too.</summary>
    private JointClip? FindOnlyClip()
    {
        if (shownLayers[0].BlendProgress < 1) return null;
        for (var i = 1; i < shownLayers.Length; i++)
        {
            if (shownLayers[i].Clip != null) return null;
        }
        return shownLayers[0].Clip;
    }

    private ShownLayer CreateShownLayer(LayerPlayer layer)
    {
        var shownLayer = new ShownLayer(layer.Layer);
        if (layer.Index == 0) return shownLayer;
        shownLayer.LayerPose = new Pose(skeleton!);
        var root = layer.Layer.Joint == null ? 0 : skeleton!.Find(layer.Layer.Joint);
        if (root < 0) Log.Error($"{ClipsPath} has no joint {layer.Layer.Joint}");
        else shownLayer.Joints = [.. Enumerable.Range(root, skeleton!.Names.Length - root).Where(joint => skeleton.IsBelow(joint, root))];
        return shownLayer;
    }

    /// <summary>Copies what a layer plays now. Returns whether that changes the pose.</summary>
    private bool UpdateShownLayer(ShownLayer shownLayer, LayerPlayer layer)
    {
        if (shownLayer.BlendCount != layer.BlendCount)
        {
            shownLayer.BlendCount = layer.BlendCount;
            (shownLayer.BlendStart ??= new Pose(skeleton!)).CopyFrom(pose!);
        }
        var hasNewMotion = shownLayer.Motion != layer.Motion;
        if (hasNewMotion)
        {
            shownLayer.Motion = layer.Motion;
            shownLayer.Clip = ClipOf(layer.Motion);
        }
        var (time, blendProgress) = (layer.ClipTime, layer.BlendProgress);
        if (shownLayer.Clip == null) return false;
        if (!hasNewMotion && time == shownLayer.Time && blendProgress == shownLayer.BlendProgress) return false;
        shownLayer.Time = time;
        shownLayer.BlendProgress = blendProgress;
        return true;
    }

    private JointClip? ClipOf(StateMotion motion)
    {
        if (motion.JointClipName == null) return null;
        if (Content.Model(ClipsPath)?.Clips.GetValueOrDefault(motion.JointClipName) is not JointClip clip) return null;
        if (clip.Joints.SequenceEqual(skeleton!.Names)) return clip;
        Log.Error($"{figures[0]}: the clips of {ClipsPath} are made for other joints");
        return null;
    }

    private void ReadPose(ShownLayer shownLayer)
    {
        // A state without a clip leaves the joints as they are.
        if (shownLayer.Clip == null) return;
        var targetPose = shownLayer.LayerPose ?? pose!;
        shownLayer.Clip.Read(shownLayer.Time, targetPose.Rotations, targetPose.Positions);
        if (shownLayer.BlendProgress < 1) targetPose.BlendFrom(shownLayer.BlendStart!, shownLayer.BlendProgress);
        foreach (var joint in shownLayer.Joints)
        {
            pose!.Rotations[joint] = targetPose.Rotations[joint];
            pose.Positions[joint] = targetPose.Positions[joint];
        }
    }
}
