using System.Numerics;

namespace Game;

/// <summary>The bar over a monster that was hit, or over a pet.</summary>
public sealed class BiontHp : FighterMark
{
    private const float BelowHead = 0.2f;

    public Image HpIma;
    public Image? shieldImg;
    public Image? HpPetIma;
    public Image? shieldPetImg;
    public SceneObject? shieldObj;
    public SceneObject? enemyGo;
    public SceneObject? PetGo;

    private RoleBase? fighter;
    private float Heigh;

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
        if (fighter is not { Object.ActiveInTree: true } || !IsSeen || GameControl.Instance is not { CurGameState: not GameState.Win })
        {
            Object.Hide();
            return;
        }
        Place(fighter.Transform.Position + new Vector3(0, Heigh, 0));
        var share = fighter is RemoteEnemy { isFormation: true, enemyType: EnemyType.VULM } && RemoteEnemyManager.mInstance is { HP: > 0 } shared
            ? shared.curHp / shared.HP : fighter.curHp / Math.Max(fighter.HP, 1);
        HpIma.fillAmount = share;
        if (HpPetIma != null) HpPetIma.fillAmount = share;
        if (fighter is Enemy enemy) ShowShield(enemy);
    }

    private void Bind(RoleBase who, float heigh, bool isPet)
    {
        (fighter, Heigh) = (who, heigh - BelowHead);
        enemyGo?.SetActive(!isPet);
        PetGo?.SetActive(isPet);
        HpIma.Object.SetActive(!isPet);
        HpPetIma?.Object.SetActive(isPet);
        HpIma.fillAmount = 1;
        Place(who.Transform.Position + new Vector3(0, Heigh, 0));
    }

    private void ShowShield(Enemy enemy)
    {
        if (shieldImg == null || shieldObj is not { ActiveSelf: true }) return;
        shieldImg.fillAmount = enemy.shieldValue <= 0 ? 0 : Math.Max(enemy.CurShieldValue, 0) / enemy.shieldValue;
        if (enemy.CurShieldValue <= 0) shieldObj.Hide();
    }
}
