namespace Game.Battle;

/// <summary>An elite that is nearly beaten stands still once, so that the hero can finish it.</summary>
public abstract partial class Enemy
{
    public const string koMarkName = "KOMark";
    private const float MarkHeightAboveHead = 0.1f;

    private SceneObject? koMark;

    /// <summary>Whether the monster has had its chance to be finished, whatever came of it.</summary>
    public bool isKOOnce { get; set; }
    public bool isWaitForKO { get; protected set; }

    public bool IsWaitForKO
    {
        get => isWaitForKO;
        set
        {
            isWaitForKO = value;
            koMark.OrNull()?.Hide();
            koMark = null;
            if (!value) return;
            var height = head.LocalPosition.Y + MarkHeightAboveHead;
            koMark = SpawnOverhead(koMarkName, height);
            koMark?.Get<KOMark>()?.Init(Transform, height);
        }
    }

    /// <summary>Whether the monster visibly reacts to a hit. A weak elite may begin to wait for the finisher instead.</summary>
    public virtual bool GetIsCanShowHurt(AttackParam attackParam)
        => (curStateType != StateType.Follow || attackParam.hurtType == HurtType.None) && !TryWaitForFinisher();

    /// <summary>Once in its life, if the battle allows it, a weak elite stands still from this hit on.</summary>
    private bool TryWaitForFinisher()
    {
        if (isKOOnce || GameControl.Instance is not { } battle || battle.KOEnemy.Exists()) return false;
        if (curHp <= 0 || curHp > HP * hpPercentageForKO / 100) return false;
        isKOOnce = true;
        if (CameraManager.Instance is not { } camera || !camera.CheckInCamera(Transform, 0) || isMoveToTrack) return false;
        // Checked before the category, so other strong monsters can use up the finisher's chances too.
        if (!battle.CheckCanKo() || category != EnemyCategory.Elite) return false;
        IsWaitForKO = true;
        battle.KOEnemy = this;
        battle.SetCountKOTime(true);
        ChangeState(StateType.WaitKO);
        return true;
    }
}
