using System.Numerics;

namespace Game.Battle;

/// <summary>Sometimes summons a helper when the hero attacks.</summary>
public sealed class CallSkill : Component
{
    private const float PreloadDelay = 3;

    private PassiveSkill? passiveSkill;
    private Player? player;
    private string effectName = "";
    private float rate;
    private float cd;
    private float addDamage;
    private float disWithPlayer;
    private float endTm;

    public void Init(float rate, float cd, string effectName, float addDamage, float distance, PassiveSkill passiveSkill)
    {
        this.rate = rate;
        this.cd = cd;
        this.effectName = effectName;
        this.addDamage = addDamage;
        disWithPlayer = distance;
        this.passiveSkill = passiveSkill;
        player = GetInParents<Player>(true);
        endTm = player?.cardProgress.nextCallTimes.GetValueOrDefault((passiveSkill, effectName)) ?? 0;
        Tool.RunDelayed(this, () => Spawn(Vector3.Zero), PreloadDelay, isIgnoreTimeScale: false);
        DravoLog.Log($"概率{rate * 100}%触发，生成{effectName}，cd{cd}秒,增加伤害{addDamage * 100}%距离主角{distance}");
    }

    public void Release(int index)
    {
        if (player == null || passiveSkill?.CheckIndex(index) != true || Time.Now < endTm) return;
        if (Dice.Float(0, 1) > rate) return;
        endTm = Time.Now + cd;
        player.cardProgress.nextCallTimes[(passiveSkill, effectName)] = endTm;
        if (Spawn(GetPosWithPlayer(disWithPlayer))?.Object.Get<CardRole>() is not { } role) return;
        role.Init(player, addDamage);
        role.Transform.Rotation = LooksForward(role.Transform.Position.Z) ? Quaternion.Identity : Player.Backward;
        role.Object.Show();
    }

    /// <summary>Whether the helper looks forward, to the nearest enemy. He may land behind those whom the hero attacks.</summary>
    private bool LooksForward(float z)
    {
        IEnumerable<RoleBase?> opponents = DataManager.Instance.GetIsPVP ? [SkillTargets.RivalOf(player!)] : GameControl.Instance!.enemysBorned;
        var nearest = opponents.Where(static opponent => opponent is { curHp: > 0 }).MinBy(opponent => MathF.Abs(opponent!.Transform.Position.Z - z));
        return nearest == null ? player!.IsLookRight : nearest.Transform.Position.Z > z;
    }

    /// <summary>A position in front of the hero, or behind him if the stage ends there.</summary>
    public Vector3 GetPosWithPlayer(float distance)
    {
        var heroPosition = player!.Transform.Position;
        var side = player.IsLookRight ? 1 : -1;
        var edge = player.IsLookRight ? CameraManager.Instance?.LimitmaxZ : CameraManager.Instance?.LimitminZ;
        if (edge != null && MathF.Abs(edge.Position.Z - heroPosition.Z) < distance) side = -side;
        return RoleBase.GetPoint(heroPosition + new Vector3(0, 0, side * distance));
    }

    private Transform? Spawn(Vector3 position)
        => DataManager.Instance.fightPool.Spawn(effectName, position, Quaternion.Identity, null, isAutoShow: false, isAdd: false);
}
