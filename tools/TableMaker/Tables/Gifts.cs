using TableMaker.Writing;

namespace TableMaker.Tables;

/// <summary>The contents of packs. Resources are worth at most three days of playing, so that packs don't replace it.</summary>
public static class Gifts
{
    // Packs 89, 277 and 278 name a drop library and the number of draws instead of items; from 291 the player chooses one entry.
    private static readonly Dictionary<int, string> Contents = new()
    {
        [89] = "89,10", [277] = "277,2", [278] = "278,2",
        [90] = "90,1", [91] = "91,1",
        [92] = "2,5000;8,2", [93] = "2,10000;18,1", [94] = "2,20000;223,60;8,3", [95] = "2,40000;18,2;223,90",
        [96] = "2,60000;84,12;8,5", [97] = "2,90000;202,10;203,10;204,10;205,10;206,10", [98] = "2,120000;91,1;223,200", [99] = "2,160000;18,5",
        [261] = "506,1", [262] = "503,1;553,20", [263] = "202,12;203,12;204,12;205,12;206,12", [264] = "210,30", [265] = "1,50",
        [266] = "18,1;2,10000;8,2", [267] = "223,200;224,10", [268] = "8,5", [269] = "5,120", [270] = "223,250;224,20", [271] = "9,2",
        [273] = "1,66;18,2;8,4", [274] = "551,10;552,10;553,10", [275] = "499,1", [276] = "4,10", [279] = "8,5",
        [280] = "18,1;223,60", [281] = "18,2;223,120;8,3", [282] = "18,3;223,200;9,2", [283] = "92,1;93,1;94,1;95,1;96,1;97,1;98,1;99,1",
        [284] = "2,8000;223,40;8,1", [285] = "508,1", [286] = "510,1", [287] = "561,10", [289] = "502,1;503,1;504,1;505,1;511,1",
        [290] = "512,1;513,1", [291] = "81,200;82,200;83,200;84,12", [292] = "16,10;5,60;2,50000", [293] = "1004,1", [294] = "1006,1",
    };

    public static TableFile All()
    {
        var table = new XmlTable("Gift_Data", "id");
        foreach (var (pack, awards) in Contents.OrderBy(entry => entry.Key)) table.Row(("id", pack), ("awards", awards + ";"));
        return table.File();
    }
}
