namespace Game.Framework;

/// <summary>
/// A row of a table in "CFG". The class has the table's name, and a public property or field for each column it reads. A cell "10&amp;2" fills the
/// column with 10 and its neighbor "...Inc" with 2; a non-public text "_s_" + column receives the cell as plain text.
/// </summary>
public abstract class UDataBase
{
    public const string id_物品ID = "id";
    public const string name_名称 = "name";

    public int id { get; set; }
    public string name { get; set; } = "";
    /// <summary>The name of the row's type, for the layers above.</summary>
    public string dataType { get; set; } = "";

    /// <summary>The fields as texts, which <see cref="UDataManager.Find{T}"/> compares.</summary>
    public Dictionary<string, string> Values { get; } = [];

    /// <summary>Called after all columns are set: copies every field into <see cref="Values"/>.</summary>
    public abstract void InitValues();

    public void AddValue(string key, string value) => Values[key] = value;

    public bool CheckProperty(string name, string value) => Values.TryGetValue(name, out var actualValue) && actualValue == value;

    /// <summary>Parses integers separated by commas; invalid parts become 0.</summary>
    public static int[] ParseToIntArray(string data) => Array.ConvertAll(data.Split(','), part => Texts.ToInt(part));
}
