namespace Game.Framework;

/// <summary>The game's static data: all tables in "CFG", loaded on first use.</summary>
public sealed class UDataManager : Singleton<UDataManager>
{
    /// <summary>The price table has its own parser.</summary>
    private const string PriceTableName = "UDatapayConfig";

    /// <summary>The rows in order, and an index with the first row of each id.</summary>
    private sealed class Table(List<UDataBase> rows)
    {
        public readonly List<UDataBase> Rows = rows;
        public readonly Dictionary<int, UDataBase> RowsById = rows.DistinctBy(row => row.id).ToDictionary(row => row.id);
    }

    private static readonly OrderedDictionary<string, Table> Datas = [];
    private static readonly Dictionary<Type, Table> Types_Cache = [];
    private static bool HasIntialized;

    static UDataManager() => World.AfterReset += () =>
    {
        Datas.Clear();
        Types_Cache.Clear();
        HasIntialized = false;
    };

    /// <summary>The row with this id in the table of <typeparamref name="T"/>, or of the first table whose row class derives from it.</summary>
    public static T? GetValueById<T>(int id) where T : UDataBase => FindTable(typeof(T))?.RowsById.GetValueOrDefault(id) as T;

    /// <summary>The first row with this id in any table.</summary>
    public static UDataBase? GetValueById(int id)
    {
        EnsureInitialized();
        foreach (var (_, table) in Datas)
        {
            if (table.RowsById.TryGetValue(id, out var row)) return row;
        }
        return null;
    }

    /// <summary>The rows whose field has this value; all rows if no field is named.</summary>
    public static List<T> Find<T>(string fieldName, string value) where T : UDataBase
    {
        EnsureInitialized();
        if (!Datas.TryGetValue(typeof(T).Name, out var table)) return [];
        return table.Rows.Where(row => fieldName == "" || row.CheckProperty(fieldName, value)).OfType<T>().ToList();
    }

    public static void Initialize()
    {
        if (HasIntialized)
        {
            DravoLog.Error("已经初始化过数据了");
            return;
        }
        HasIntialized = true;
        foreach (var (name, text) in Content.Texts("CFG"))
        {
            if (name == PriceTableName) continue;
            try
            {
                ParseConfig(name, text);
            }
            catch (Exception error)
            {
                DravoLog.Error("解析配置文件 " + name + "出错 => " + error.Message);
            }
        }
    }

    private static void EnsureInitialized()
    {
        if (!HasIntialized) Initialize();
    }

    private static void ParseConfig(string name, string text)
    {
        if (FindRowType(name) is { } type) Datas[name] = new Table(new UDataParser().Init(type, text).Data);
    }

    /// <summary>Relies on the convention that an assembly and its namespace have the same name.</summary>
    private static Type? FindRowType(string name)
    {
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.GetType($"{assembly.GetName().Name}.{name}") is { } type) return type;
        }
        return null;
    }

    private static Table? FindTable(Type type)
    {
        EnsureInitialized();
        if (Datas.TryGetValue(type.Name, out var exactTable)) return exactTable;
        if (Types_Cache.TryGetValue(type, out var cachedTable)) return cachedTable;
        foreach (var (_, table) in Datas)
        {
            if (table.Rows.Count == 0 || !table.Rows[0].GetType().IsSubclassOf(type)) continue;
            Types_Cache[type] = table;
            return table;
        }
        return null;
    }
}
