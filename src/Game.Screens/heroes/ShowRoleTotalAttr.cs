namespace Game.Screens;

/// <summary>A hero's seven combat values, each with what the next step adds.</summary>
public sealed class ShowRoleTotalAttr : Component
{
    /// <summary>Makes up for rounding errors, which would turn a whole percent of cooldown into the next lower one.</summary>
    private const float RoundingTolerance = 0.0001f;
    /// <summary>Gains of less than one percent of cooldown aren't shown.</summary>
    private const float MinShownCooldownGain = 0.01f - RoundingTolerance;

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
    private (int Hero, RoleProperty Values)? lastShown;

    private static DataManager Profile => DataManager.Instance;
    private Text?[] Gains => [nextlife, nextattack, nextdefense, nextshanBi, nextcriRate, nextcriDamage, nextcdReduce];

    /// <summary>
    /// Shows the current hero, with the gains of the next gene step or, without <paramref name="isGene"/>, of the next light point.
    /// </summary>
    public void Refresh(bool isGene)
    {
        var hero = (int)Profile.CurPlayerId;
        var rankId = Profile.GetPlayerQualityId(hero);
        var geneId = Profile.GetGeneIdByPlayer(hero);
        var magic = 0f;
        var totalAttrs = Profile.GetRoleTotalAttr(hero, UDataSupport.Instance.GetItemLevel(rankId), ref magic);
        var current = Profile.GetRoleProperty(hero, totalAttrs, isGeneNext: false);
        ShowValues(current);
        HighlightGains(hero, current);
        var canUpgrade = IsBelowLimit(isGene ? geneId : rankId);
        foreach (var gain in Gains) gain?.Object.SetActive(canUpgrade);
        if (!canUpgrade) return;
        var next = isGene
            ? Profile.GetRoleProperty(hero, totalAttrs, isGeneNext: true)
            : Profile.GetRoleProperty(hero, Profile.GetRoleNextPointTotalAttr(hero, ref magic), isGeneNext: false);
        CheckAttr(next, current);
        WriteGains(next, current);
    }

    /// <summary>Hides the gains of values that stay as they are.</summary>
    public void CheckAttr(RoleProperty next, RoleProperty current)
    {
        foreach (var (gain, _, value) in AttributeRows())
        {
            if (value(next) == value(current)) gain?.Object.Hide();
        }
        if (next.cdReduce - current.cdReduce < MinShownCooldownGain) nextcdReduce?.Object.Hide();
    }

    /// <summary>Shows the given values without rounding, and the cooldown as a fraction.</summary>
    public void Show(RoleProperty property)
    {
        foreach (var (_, number, value) in AttributeRows()) number.text = Texts.Of(value(property));
        cdReduce.text = Texts.Of(property.cdReduce);
    }

    /// <summary>All but the cooldown, which is shown in percent.</summary>
    private (Text? Gain, Text Number, Func<RoleProperty, float> Value)[] AttributeRows() =>
    [
        (nextlife, life, values => values.hp), (nextattack, attack, values => values.attack), (nextdefense, defense, values => values.defense),
        (nextshanBi, shanBi, values => values.dodgeVal), (nextcriRate, criRate, values => values.critRateVal),
        (nextcriDamage, criDamage, values => values.critDamageVal),
    ];

    private void ShowValues(RoleProperty current)
    {
        foreach (var (_, number, value) in AttributeRows()) number.text = Texts.Of((int)value(current));
        cdReduce.text = Texts.Of(Percent(current.cdReduce)) + "%";
    }

    private void WriteGains(RoleProperty next, RoleProperty current)
    {
        foreach (var (gain, _, value) in AttributeRows()) WriteGain(gain, (int)(value(next) - value(current)), "");
        WriteGain(nextcdReduce, Percent(next.cdReduce - current.cdReduce), "%");

        static void WriteGain(Text? gain, int amount, string suffix)
        {
            if (gain != null) gain.text = "+" + Texts.Of(amount) + suffix;
        }
    }

    private static int Percent(float cooldown) => (int)((cooldown + RoundingTolerance) * 100);

    private void HighlightGains(int hero, RoleProperty current)
    {
        if (lastShown is { } previous && previous.Hero == hero)
        {
            foreach (var (_, number, value) in AttributeRows())
            {
                if ((int)value(current) > (int)value(previous.Values)) GainFlash.Show(number);
            }
        }
        lastShown = (hero, current);
    }

    private static bool IsBelowLimit(int itemId)
        => UDataSupport.Instance.GetItemLevel(itemId) < (UDataManager.GetValueById<UDataItem>(itemId)?.levelLimit ?? 0);
}
