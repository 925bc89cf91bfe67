using System.Numerics;

namespace Game.Battle;

/// <summary>Marks the ground first, and strikes there after a while.</summary>
public sealed class ThunderWithWarning : RoleSpawn
{
    public SceneObject? thunder;
    public float delayShowTm;
    /// <summary>A pooled template.</summary>
    public string warningName = "";
    /// <summary>Starts under the player's hero.</summary>
    public bool chasePlayer;

    private float showTm;

    protected override void OnEnabled()
    {
        if (chasePlayer && GameControl.Instance?.curPlayer is { } hero) Transform.Position = RoleBase.GetPoint(hero.Transform.Position);
        Transform.LocalAngles = new Vector3(90, 0, 0);
        var ground = RoleBase.GetPoint(Transform.Position);
        ShowWarning(warningName, ground, delayShowTm);
        showTm = Time.Now + delayShowTm;
    }

    protected override void Update()
    {
        if (thunder == null || Time.Now < showTm) return;
        showTm = float.PositiveInfinity;
        thunder.Show();
        // The strike's lifetime begins now, not with the mark.
        if (roleSelf != null) InitLaunched(thunder.Transform);
    }

    protected override void OnDisabled() => thunder?.Hide();
}
