using System.Numerics;

namespace Game.Battle;

/// <summary>Places an effect on the side to which its fighter looks.</summary>
public sealed class ParticleMirror : Component
{
    public Vector3 origanlPt;
    public Vector3 origanlAngle;
    public Vector3 leftPt;
    public Vector3 leftAngle;
    public RoleBase? player;

    public void SetPlayer(RoleBase? sender) => player = sender ?? player;

    protected override void OnEnabled()
    {
        player ??= GetInParents<Player>(true) ?? GameControl.Instance?.curPlayer;
        if (player == null) return;
        var looksRight = player.Transform.Forward.Z > 0;
        Transform.LocalPosition = looksRight ? origanlPt : leftPt;
        Transform.LocalAngles = looksRight ? origanlAngle : leftAngle;
    }
}
