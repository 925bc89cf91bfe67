namespace Game.Data;

public static partial class DataManagerExternal
{
    /// <summary>Draws the AI level of the rival for a win streak.</summary>
    public static PVPBrainLevel GetJueDouAi(this DataManager instance, int successTimes)
    {
        var level = DrawBrainLevel(instance.listJueDouAIs.Find(entry => entry.id == successTimes)?.listBains ?? []);
        DravoLog.Log("EnterLevel:" + level);
        return level;
    }

    public static JueDouAttrAdd? GetJueDouProptyById(this DataManager instance, int id)
        => instance.listJueDouPropty.Find(card => card.id == id);

    public static void InitJueDouAttrData(this DataManager instance)
    {
        instance.curAttrs.Clear();
        // Every id ends with ";", so the part after the last one isn't an id.
        foreach (var id in instance.PVPJueDouProptystring.Split(';').SkipLast(1))
        {
            if (instance.GetJueDouProptyById(Texts.ToInt(id)) is { } card) instance.curAttrs.Add(card);
        }
    }

    public static float GetCurProptyAdd(this DataManager instance, JueDouAttrEnum kind)
        => instance.curAttrs.Where(card => card.curAttrAdd == kind).Sum(card => card.addNum);

    /// <summary>Ends a run of duels.</summary>
    public static void ResetJueDouData(this DataManager instance)
    {
        instance.PVPJueDouSuccessTimes = 0;
        instance.PVPJueDouProptystring = "";
        instance.PVPJueBoolStar = 0;
        DuelCards.ClearOffer();
    }

    private static PVPBrainLevel DrawBrainLevel(List<JueDouAi> choices)
    {
        var remainingWeight = Dice.Float(0, choices.Sum(choice => choice.weight));
        foreach (var choice in choices)
        {
            if (remainingWeight <= choice.weight) return choice.curBrain;
            remainingWeight -= choice.weight;
        }
        return PVPBrainLevel.新手;
    }
}
