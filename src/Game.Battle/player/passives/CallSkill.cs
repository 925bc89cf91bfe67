using System.Numerics;

namespace Game.Battle;

/// <summary>Sometimes summons a helper when the hero attacks.</summary>
public sealed class CallSkill : Component
{
    private const float PreparedAfter = 3;

    private PassiveSkill? passiveSkill;
    private Player? player;
    private string effectName = "";
    private float rate;
    private float cd;
    private float addDamage;
    private float disWithPlayer;
    private float endTm;

    public void Init(float rate, float cd, string effectName, float addDamage, float dis, PassiveSkill passiveSkill)
    {
        this.rate = rate;
        this.cd = cd;
        this.effectName = effectName;
        this.addDamage = addDamage;
        disWithPlayer = dis;
        this.passiveSkill = passiveSkill;
        player = GetInParents<Player>(true);
        endTm = player?.cardProgress.calls.GetValueOrDefault((passiveSkill, effectName)) ?? 0;
        Tool.RunDelayed(this, () => Spawn(Vector3.Zero), PreparedAfter, false);
        DravoLog.Log($"概率{rate * 100}%触发，生成{effectName}，cd{cd}秒,增加伤害{addDamage * 100}%距离主角{dis}");
    }

    public void Release(int index)
    {
        if (player == null || passiveSkill?.CheckIndex(index) != true || Time.Now < endTm || Dice.Float(0, 1) > rate) return;
        player.cardProgress.calls[(passiveSkill, effectName)] = endTm = Time.Now + cd;
        if (Spawn(GetPosWithPlayer(disWithPlayer))?.Object.Get<CardRole>() is not { } role) return;
        role.Init(player, addDamage);
        role.Transform.Rotation = LooksForward(role.Transform.Position.Z) ? Quaternion.Identity : Player.Backward;
        role.Object.Show();
    }

    /// <summary>Whether the helper looks forward, to the nearest enemy. He may land behind those whom the hero attacks.</summary>
    private bool LooksForward(float at)
    {
        IEnumerable<RoleBase?> foes = DataManager.Instance.GetIsPVP ? [Reach.Rival(player!)] : GameControl.Instance!.enemysBorned;
        var nearest = foes.Where(static foe => foe is { curHp: > 0 }).MinBy(foe => MathF.Abs(foe!.Transform.Position.Z - at));
        return nearest?.Transform.Position.Z > at || nearest == null && player!.IsLookRight;
    }

    /// <summary>A place in front of the hero, or behind him if the stage ends there.</summary>
    public Vector3 GetPosWithPlayer(float dis)
    {
        var place = player!.Transform.Position;
        var side = player.IsLookRight ? 1 : -1;
        if ((player.IsLookRight ? CameraManager.Instance?.LimitmaxZ : CameraManager.Instance?.LimitminZ) is { } edge
            && MathF.Abs(edge.Position.Z - place.Z) < dis) side = -side;
        return RoleBase.GetPoint(place + new Vector3(0, 0, side * dis));
    }

    private Transform? Spawn(Vector3 place) => DataManager.Instance.fightPool.Spawn(effectName, place, Quaternion.Identity, null, false, false);
}
