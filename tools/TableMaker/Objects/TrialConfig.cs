using TableMaker.Tables;
using TableMaker.Writing;
using static TableMaker.Writing.ObjectFile;

namespace TableMaker.Objects;

/// <summary>The prices of the laboratory's trials, and the heroes' reports from them.</summary>
public static class TrialConfig
{
    private static readonly string[] Difficulties = ["初级", "中级", "高级"], ReportTypes = ["废话", "因子对话", "宓罗斯之星"];

    public static TableFile File(Texts texts) => ObjectFile.File("TrialConfig", Element("TrialConfig").With(
    [
        .. Laboratory.TrialCosts.Select(static (cost, i) => Element("trialInfos", ("trialDiff", Difficulties[i])).With(
            Element("trialUse", ("useTime", cost.Minutes), ("usejingli", cost.Energy), ("useCount", cost.Diamonds)))),
        .. texts.Rows("laboratory").Select(static row => Element("listString",
            ("Id", ReportTypes[int.Parse(row["kind"])]), ("index", row["index"]), ("content", row["zh"]))),
    ]));
}
