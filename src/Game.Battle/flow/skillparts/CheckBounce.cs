using System.Numerics;

namespace Game.Battle;

/// <summary>Sends a monster that has rolled itself up bouncing from point to point, until the way ends or it was hit often enough.</summary>
public sealed class CheckBounce : Component
{
    /// <summary>Free space beyond the last point.</summary>
    private const float EndMargin = 1;

    public BounceNode[] bounceNodes = [];
    /// <summary>The skill that ends with the bouncing; if not set, the one that this part belongs to.</summary>
    public NormalSkill? skill;
    public SceneObject? effect;

    private Plessor? target;
    private int curNodeI;
    private float endTm;
    private float curSpeed;

    protected override void OnCreated()
    {
        target = GetInParents<Plessor>(true);
        skill ??= GetInParents<NormalSkill>(true);
    }

    protected override void OnEnabled()
    {
        curNodeI = 0;
        endTm = 0;
        if (target == null) return;
        target.IsGravity = false;
        target.SetShadow(false);
        target.curHurtTimesForQiu = 0;
        target.Rotate(new Vector3(0, 0, ShouldBounceRight() ? 1 : -1));
        foreach (var node in bounceNodes) node.SetPos();
    }

    protected override void OnDisabled()
    {
        if (target == null) return;
        target.IsGravity = true;
        target.SetShadow(true);
        target.SetBody(true);
        target.LookTarget();
        target.qiu?.Hide();
        target.curHurtTimesForQiu = 0;
        effect?.Hide();
    }

    protected override void Update()
    {
        if (target == null) return;
        var isOver = target.curHurtTimesForQiu == target.maxHurtTimesForQiu;
        if (!isOver && Time.Now >= endTm) isOver = !StartNextBounce();
        if (isOver)
        {
            Object.Hide();
            skill?.Object.Hide();
            return;
        }
        // The acceleration is that of the next point.
        var nextSpeed = curSpeed + bounceNodes[curNodeI].addSpeed * Time.Step;
        target.DoMove((curSpeed + nextSpeed) / 2);
        curSpeed = nextSpeed;
    }

    /// <summary>Length of the whole path.</summary>
    public float GetMaxZ()
    {
        var maxZ = 0f;
        foreach (var node in bounceNodes) maxZ = Math.Max(maxZ, node.Transform.LocalPosition.Z);
        return maxZ + EndMargin;
    }

    /// <summary>Returns false if there is no further point to bounce to.</summary>
    private bool StartNextBounce()
    {
        if (curNodeI + 1 >= bounceNodes.Length) return false;
        var node = bounceNodes[curNodeI];
        node.Calculate(curNodeI == 0 ? null : bounceNodes[curNodeI - 1], bounceNodes[curNodeI + 1]);
        endTm = Time.Now + node.useTm;
        curSpeed = node.initSpeed;
        target!.Rotate(node.dir);
        curNodeI++;
        return true;
    }

    /// <summary>Whether to bounce to the right: towards the hero if the whole path fits into the stage there, else away from him.</summary>
    private bool ShouldBounceRight()
    {
        if (GameControl.Instance?.curPlayer is not { } hero || StageBounds.Current is not { } stage) return true;
        var startZ = target!.Transform.Position.Z;
        return hero.Transform.Position.Z > startZ ? GetMaxZ() <= stage.High.Z - startZ : GetMaxZ() > startZ - stage.Low.Z;
    }
}
