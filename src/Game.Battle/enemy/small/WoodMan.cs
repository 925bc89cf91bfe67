namespace Game.Battle;

/// <summary>The training dummy, which can't die. It counts the damage it takes, or hits the hero at fixed intervals.</summary>
public sealed class WoodMan : Enemy
{
    private static readonly DamageType[] Elements =
        [DamageType.Light, DamageType.Dark, DamageType.Wind, DamageType.Water, DamageType.Fire, DamageType.Land];

    /// <summary>Whether the dummy attacks instead of counting.</summary>
    public bool gongJi;
    /// <summary>Seconds after which the damage is logged and counted again from 0.</summary>
    public float period = 60;
    public SceneObject? damageObj;
    public float damageCD;

    public readonly Dictionary<DamageType, int> elementValDic = [];
    public readonly Dictionary<DamageType, int> additionalValDic = [];
    private float showNumTm;
    private float damageTm;

    public int critDamage { get; private set; }
    public int normalVal { get; private set; }
    public int showTimes { get; private set; }

    public override void _OnEnable()
    {
        InitValData();
        damageTm = 0;
        if (gongJi && GameControl.Instance?.curPlayer is { } hero) hero.CheckNum = true;
    }

    public override void _Update()
    {
        if (!gongJi)
        {
            if (Time.Now >= showNumTm) ShowVal();
            return;
        }
        if (Time.Now < damageTm || damageObj == null) return;
        damageTm = Time.Now + damageCD;
        // The hit happens at the moment at which the object is shown.
        damageObj.Show();
        damageObj.Hide();
    }

    public override void SetRealHurt(AttackParam attackParam, RoleBase? attacker)
    {
        hurtNum = (int)(GetDamageFactor(attackParam) * attackParam.damage);
        var total = hurtNum;
        foreach (var extra in attackParam.additionalAttrList)
        {
            total += extra.damageNum;
            AddDamage(additionalValDic, extra.attrEnum, extra.damageNum);
        }
        ChangeCurHp(-total, isAssign: false);
        GameControl.Instance?.AddPlayerDamage(attacker, total);
        if (attackParam.isCrit)
        {
            critDamage += hurtNum;
            return;
        }
        var hasElement = AddDamage(elementValDic, attackParam.attrEnum, hurtNum);
        if (!hasElement) normalVal += hurtNum;
    }

    public override void SetBack()
    {
        if (isMoveToTrack) ChangeState(StateType.MoveToTrack);
        else if (isWaitForKO) ChangeState(StateType.WaitKO);
        else ChangeState(StateType.Move);
    }

    public override void SetBlock(bool isBlock) => SetBlockActive(isBlock);

    public void InitValData()
    {
        critDamage = 0;
        normalVal = 0;
        showNumTm = Time.Now + period;
        foreach (var element in Elements)
        {
            elementValDic[element] = 0;
            additionalValDic[element] = 0;
        }
    }

    public void ShowVal()
    {
        showTimes++;
        DravoLog.Error($"******木头人第{showTimes}次******");
        DravoLog.Log($"暴击:{critDamage}");
        DravoLog.Log($"普攻:{normalVal}");
        var elementDamage = LogDamage(elementValDic, "");
        var additionalDamage = LogDamage(additionalValDic, "额外");
        DravoLog.Log($"总的伤害:{critDamage + normalVal + elementDamage + additionalDamage}");
        InitValData();
    }

    public static string DamageType2String(DamageType type) => type switch
    {
        DamageType.Light => "光",
        DamageType.Dark => "暗",
        DamageType.Wind => "风",
        DamageType.Water => "水",
        DamageType.Fire => "火",
        DamageType.Land => "土",
        _ => "",
    };

    /// <summary>Logs the damage of each element and returns the sum.</summary>
    private static int LogDamage(Dictionary<DamageType, int> values, string label)
    {
        var sum = 0;
        foreach (var element in Elements)
        {
            if (values[element] < 1) continue;
            sum += values[element];
            DravoLog.Log($"{label}{DamageType2String(element)}属性伤害:{values[element]}");
        }
        return sum;
    }

    /// <summary>Adds the damage to that of its element. Returns false if it has none.</summary>
    private static bool AddDamage(Dictionary<DamageType, int> values, AttrEnum attribute, int damage)
    {
        var type = DamageNum.GetDamageType(attribute);
        if (!values.ContainsKey(type)) return false;
        values[type] += damage;
        return true;
    }
}
