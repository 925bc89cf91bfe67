namespace Game.Framework;

/// <summary>The publisher's pages. Their addresses are parameters; a page without an address isn't available.</summary>
internal static class LocalPages
{
    public static bool Has(string page) => GetAddress(page) != "";

    public static bool Open(string page)
    {
        if (Has(page)) return Web.Open(GetAddress(page));
        Tip.Show(Language.Of("该页面暂未开放"));
        return false;
    }

    private static string GetAddress(string page) => LocalParameters.Data.Text(page);
}
