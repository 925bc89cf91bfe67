namespace Game.Screens;

/// <summary>A hero's seven combat values, each with what the next step adds.</summary>
public sealed class ShowRoleTotalAttr : Component
{
    /// <summary>Makes up for rounding errors, which would turn a whole percent of cooldown into the next lower one.</summary>
    private const float Rounding = 0.0001f;
    /// <summary>Gains of less than one percent of cooldown aren't shown.</summary>
    private const float LeastCooldown = 0.01f - Rounding;

    public Text life;
    public Text attack;
    public Text defense;
    public Text shanBi;
    public Text criRate;
    public Text criDamage;
    public Text cdReduce;
    public Text? nextlife;
    public Text? nextattack;
    public Text? nextdefense;
    public Text? nextshanBi;
    public Text? nextcriRate;
    public Text? nextcriDamage;
    public Text? nextcdReduce;

    /// <summary>The hero who was shown last, and the values.</summary>
    private (int Hero, RoleProperty Values)? shown;

    private static DataManager Profile => DataManager.Instance;

    /// <summary>
    /// Shows the current hero, with the gains of the next gene step or, without <paramref name="isGene"/>, of the next light point.
    /// </summary>
    public void Refresh(bool isGene)
    {
        var hero = (int)Profile.CurPlayerId;
        var rank = Profile.GetPlayerQualityId(hero);
        var gene = Profile.GetGeneIdByPlayer(hero);
        var magic = 0f;
        var table = Profile.GetRoleTotalAttr(hero, UDataSupport.Instance.GetItemLevel(rank), ref magic);
        var now = Profile.GetRoleProperty(hero, table, false);
        Write(now);
        CelebrateGains(hero, now);
        var canRise = IsBelowLimit(isGene ? gene : rank);
        foreach (var gain in Gains) gain?.Object.SetActive(canRise);
        if (!canRise) return;
        var next = isGene
            ? Profile.GetRoleProperty(hero, table, true)
            : Profile.GetRoleProperty(hero, Profile.GetRoleNextPointTotalAttr(hero, ref magic), false);
        CheckAttr(next, now);
        WriteGains(next, now);
    }

    /// <summary>Hides the gains of values that stay as they are.</summary>
    public void CheckAttr(RoleProperty next, RoleProperty now)
    {
        foreach (var (gain, _, value) in Rows())
        {
            if (value(next) == value(now)) gain?.Object.Hide();
        }
        if (next.cdReduce - now.cdReduce < LeastCooldown) nextcdReduce?.Object.Hide();
    }

    /// <summary>Shows the given values without rounding, and the cooldown as a fraction.</summary>
    public void Show(RoleProperty property)
    {
        foreach (var (_, number, value) in Rows()) number.text = Texts.Of(value(property));
        cdReduce.text = Texts.Of(property.cdReduce);
    }

    private Text?[] Gains => [nextlife, nextattack, nextdefense, nextshanBi, nextcriRate, nextcriDamage, nextcdReduce];

    /// <summary>All but the cooldown, which is shown in percent.</summary>
    private (Text? Gain, Text Number, Func<RoleProperty, float> Value)[] Rows() =>
    [
        (nextlife, life, values => values.hp), (nextattack, attack, values => values.attack), (nextdefense, defense, values => values.defense),
        (nextshanBi, shanBi, values => values.dodgeVal), (nextcriRate, criRate, values => values.critRateVal),
        (nextcriDamage, criDamage, values => values.critDamageVal),
    ];

    private void Write(RoleProperty now)
    {
        foreach (var (_, number, value) in Rows()) number.text = Texts.Of((int)value(now));
        cdReduce.text = Texts.Of(Percent(now.cdReduce)) + "%";
    }

    private void WriteGains(RoleProperty next, RoleProperty now)
    {
        foreach (var (gain, _, value) in Rows()) Write(gain, (int)(value(next) - value(now)), "");
        Write(nextcdReduce, Percent(next.cdReduce - now.cdReduce), "%");

        static void Write(Text? gain, int more, string unit)
        {
            if (gain != null) gain.text = "+" + Texts.Of(more) + unit;
        }
    }

    private static int Percent(float cooldown) => (int)((cooldown + Rounding) * 100);

    private void CelebrateGains(int hero, RoleProperty now)
    {
        if (shown is { } last && last.Hero == hero)
        {
            foreach (var (_, number, value) in Rows())
            {
                if ((int)value(now) > (int)value(last.Values)) GainFlash.Show(number);
            }
        }
        shown = (hero, now);
    }

    private static bool IsBelowLimit(int itemId)
        => UDataSupport.Instance.GetItemLevel(itemId) < (UDataManager.GetValueById<UDataItem>(itemId)?.levelLimit ?? 0);
}
