using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Game.Framework;

/// <summary>
/// Parses a table: a JSON array with one object per row. Anything else throws an exception for the whole table. An unreadable row or cell is skipped
/// and logged with its line.
/// </summary>
public abstract class IUDataParser
{
    private const BindingFlags PublicMembers = BindingFlags.Instance | BindingFlags.Public;
    private const BindingFlags NonPublicMembers = BindingFlags.Instance | BindingFlags.NonPublic;

    /// <summary>Caches the member for each column; null for columns without one.</summary>
    private readonly Dictionary<string, MemberInfo?> members = [];

    protected string data = "";
    protected Type type = typeof(UDataBase);

    public abstract List<UDataBase> Data { get; }

    public virtual IUDataParser Init(Type type, string data)
    {
        this.type = type;
        this.data = data;
        LoadConfig();
        return this;
    }

    protected abstract UDataBase Parse(JsonElement row);
    protected abstract void Add(UDataBase row);

    protected void LoadConfig()
    {
        if (data == "") return;
        if (!type.IsSubclassOf(typeof(UDataBase))) throw new NotSupportedException($"{type.Name} isn't a {nameof(UDataBase)}");
        using var table = JsonDocument.Parse(data);
        foreach (var row in table.RootElement.EnumerateArray())
        {
            try
            {
                Add(Parse(row));
            }
            catch (Exception error)
            {
                LogError(row, error.Message);
            }
        }
    }

    protected void LogError(JsonElement row, string message)
    {
        var rowStart = Math.Max(data.IndexOf(row.GetRawText(), StringComparison.Ordinal), 0);
        var lineNumber = data.AsSpan(0, rowStart).Count('\n') + 1;
        DravoLog.Error($"解析配置文件 {type.Name}出错 => line {lineNumber}: {message}");
    }

    /// <summary>Sets the public member of this name, if there is one.</summary>
    protected void SetPropertyValue(UDataBase row, string name, string text) => SetMember(row, name, text, PublicMembers);

    /// <summary>Passes a cell as plain text to the non-public member "_s_" + column. Returns false if there is none.</summary>
    protected bool SetFieldValue(UDataBase row, string name, string text) => SetMember(row, "_s_" + name, text, NonPublicMembers);

    protected static object GetValue(Type type, string text)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(int)) return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(float)) return float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        if (type == typeof(bool)) return int.Parse(text, CultureInfo.InvariantCulture) == 1;
        throw new NotSupportedException($"the type {type.Name} isn't supported for columns");
    }

    private bool SetMember(UDataBase row, string name, string text, BindingFlags bindingFlags)
    {
        if (!members.TryGetValue(name, out var member))
        {
            member = (MemberInfo?)type.GetProperty(name, bindingFlags) ?? type.GetField(name, bindingFlags);
            members[name] = member;
        }
        if (member is PropertyInfo property) property.SetValue(row, GetValue(property.PropertyType, text));
        else if (member is FieldInfo field) field.SetValue(row, GetValue(field.FieldType, text));
        return member != null;
    }
}
