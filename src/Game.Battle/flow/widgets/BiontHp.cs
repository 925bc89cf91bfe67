using System.Numerics;

namespace Game.Battle;

/// <summary>The life bar over a monster that was hit, or over a pet.</summary>
public sealed class BiontHp : FollowingMark
{
    private const float HeadOffset = 0.2f;
    private const string CenterJointName = "chest";
    /// <summary>How fast the bar follows when the body falls or gets up.</summary>
    private const float FollowSpeed = 10;

    public Image HpIma;
    public Image? shieldImg;
    public Image? HpPetIma;
    public Image? shieldPetImg;
    public SceneObject? shieldObj;
    public SceneObject? enemyGo;
    public SceneObject? PetGo;

    private RoleBase? fighter;
    private float Heigh;
    private Figure? body;
    private int centerJoint;
    /// <summary>Height of the middle of the body while it stands.</summary>
    private float standingHeight;
    private Vector3 bodyOffset;

    /// <summary>Whether the bar is shown over this fighter. While it is hidden, the pool may use it for another one.</summary>
    public bool IsShownOver(RoleBase target) => fighter == target && Object.ActiveSelf;

    public void InitHp(Enemy enemy, float height)
    {
        AttachTo(enemy, height, isPet: false);
        var isInFormation = enemy is RemoteEnemy { isFormation: true, enemyType: EnemyType.VULM };
        shieldObj?.SetActive(enemy.CurShieldValue > 0 && !isInFormation);
        ShowShield(enemy);
    }

    public void InitHp(Player player, float height)
    {
        AttachTo(player, height, isPet: true);
        shieldObj?.Hide();
    }

    protected override void Update()
    {
        if (fighter is not { Object.ActiveInTree: true } || GameControl.Instance is not { CurGameState: not GameState.Win })
        {
            Object.Hide();
            return;
        }
        var healthFraction = fighter.curHp / Math.Max(fighter.HP, 1);
        // The monsters of a formation share one life.
        var isInFormation = fighter is RemoteEnemy { isFormation: true, enemyType: EnemyType.VULM };
        if (isInFormation && RemoteEnemyManager.mInstance is { HP: > 0 } formation) healthFraction = formation.curHp / formation.HP;
        HpIma.fillAmount = healthFraction;
        if (HpPetIma != null) HpPetIma.fillAmount = healthFraction;
        if (fighter is Enemy enemy) ShowShield(enemy);
    }

    protected override void Follow()
    {
        bodyOffset = Vector3.Lerp(bodyOffset, BodyOffset(), MathF.Min(FollowSpeed * Time.Step, 1));
        PlaceOver(fighter!.Transform.Position + bodyOffset + new Vector3(0, Heigh, 0));
    }

    private void AttachTo(RoleBase target, float height, bool isPet)
    {
        fighter = target;
        Heigh = height - HeadOffset;
        enemyGo?.SetActive(!isPet);
        PetGo?.SetActive(isPet);
        HpIma.Object.SetActive(!isPet);
        HpPetIma?.Object.SetActive(isPet);
        HpIma.fillAmount = 1;
        body = target.Object.GetInChildren<Figure>(true);
        centerJoint = body?.model?.Skeleton?.Find(CenterJointName) ?? -1;
        if (centerJoint >= 0)
        {
            var inverseBind = body!.model!.Skeleton!.InverseBinds[centerJoint];
            if (Matrix4x4.Invert(inverseBind, out var bindPose)) standingHeight = bindPose.Translation.Y;
        }
        bodyOffset = BodyOffset();
        Follow();
        // Numbers are drawn in front of the bars.
        Transform.SetAsFirstSibling();
    }

    /// <summary>Offset from the bar's position over a standing body to where the body is now.</summary>
    private Vector3 BodyOffset()
    {
        if (centerJoint < 0 || !body.Exists()) return Vector3.Zero;
        var offset = body.JointToWorld(centerJoint).Translation - fighter!.Transform.Position;
        return new Vector3(0, MathF.Min(offset.Y - standingHeight * body.Transform.WorldScale.Y, 0), offset.Z);
    }

    private void ShowShield(Enemy enemy)
    {
        if (shieldImg == null || shieldObj is not { ActiveSelf: true }) return;
        shieldImg.fillAmount = enemy.shieldValue <= 0 ? 0 : Math.Max(enemy.CurShieldValue, 0) / (float)enemy.shieldValue;
        if (enemy.CurShieldValue <= 0) shieldObj.Hide();
    }
}
