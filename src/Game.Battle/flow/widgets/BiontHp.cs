using System.Numerics;

namespace Game.Battle;

/// <summary>The life bar over a monster that was hit, or over a pet.</summary>
public sealed class BiontHp : FollowingMark
{
    private const float BelowHead = 0.2f;
    private const string Middle = "chest";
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
    private int middle;
    /// <summary>Height of the middle of the body while it stands.</summary>
    private float standing;
    private Vector3 bodyOffset;

    /// <summary>Whether the bar is shown over this fighter. While it is hidden, the pool may lend it to another one.</summary>
    public bool IsOver(RoleBase who) => fighter == who && Object.ActiveSelf;

    public void InitHp(Enemy enemy, float heigh)
    {
        Bind(enemy, heigh, isPet: false);
        var isInFormation = enemy is RemoteEnemy { isFormation: true, enemyType: EnemyType.VULM };
        shieldObj?.SetActive(enemy.CurShieldValue > 0 && !isInFormation);
        ShowShield(enemy);
    }

    public void InitHp(Player player, float heigh)
    {
        Bind(player, heigh, isPet: true);
        shieldObj?.Hide();
    }

    protected override void Update()
    {
        if (fighter is not { Object.ActiveInTree: true } || GameControl.Instance is not { CurGameState: not GameState.Win })
        {
            Object.Hide();
            return;
        }
        var share = fighter is RemoteEnemy { isFormation: true, enemyType: EnemyType.VULM } && RemoteEnemyManager.mInstance is { HP: > 0 } shared
            ? shared.curHp / shared.HP : fighter.curHp / Math.Max(fighter.HP, 1);
        HpIma.fillAmount = share;
        if (HpPetIma != null) HpPetIma.fillAmount = share;
        if (fighter is Enemy enemy) ShowShield(enemy);
    }

    protected override void Follow()
    {
        bodyOffset = Vector3.Lerp(bodyOffset, BodyOffset(), MathF.Min(FollowSpeed * Time.Step, 1));
        Place(fighter!.Transform.Position + bodyOffset + new Vector3(0, Heigh, 0));
    }

    private void Bind(RoleBase who, float heigh, bool isPet)
    {
        fighter = who;
        Heigh = heigh - BelowHead;
        enemyGo?.SetActive(!isPet);
        PetGo?.SetActive(isPet);
        HpIma.Object.SetActive(!isPet);
        HpPetIma?.Object.SetActive(isPet);
        HpIma.fillAmount = 1;
        body = who.Object.GetInChildren<Figure>(true);
        middle = body?.model?.Skeleton?.Find(Middle) ?? -1;
        if (middle >= 0 && Matrix4x4.Invert(body!.model!.Skeleton!.InverseBinds[middle], out var rest)) standing = rest.Translation.Y;
        bodyOffset = BodyOffset();
        Follow();
        // Numbers are drawn in front of the bars.
        Transform.SetAsFirstSibling();
    }

    /// <summary>Offset from the bar's place over a standing body to where the body is now.</summary>
    private Vector3 BodyOffset()
    {
        if (middle < 0 || !body.Exists()) return Vector3.Zero;
        var way = body.JointToWorld(middle).Translation - fighter!.Transform.Position;
        return new Vector3(0, MathF.Min(way.Y - standing * body.Transform.WorldScale.Y, 0), way.Z);
    }

    private void ShowShield(Enemy enemy)
    {
        if (shieldImg == null || shieldObj is not { ActiveSelf: true }) return;
        shieldImg.fillAmount = enemy.shieldValue <= 0 ? 0 : Math.Max(enemy.CurShieldValue, 0) / (float)enemy.shieldValue;
        if (enemy.CurShieldValue <= 0) shieldObj.Hide();
    }
}
