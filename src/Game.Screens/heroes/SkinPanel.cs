using System.Text;

namespace Game.Screens;

/// <summary>The skins of the current hero. A click tries one on.</summary>
public sealed class SkinPanel : Component
{
    public SkinItem copyItem;
    public Transform skinPar;
    /// <summary>Marks the skin that is shown.</summary>
    public Transform obj_Choose;
    public ScrollView scrollRect;
    /// <summary>What the skin adds to the hero.</summary>
    public Text Text_Content;

    public List<SkinItem> skinObjs { get; } = [];
    public int playerId { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        playerId = (int)Profile.CurPlayerId;
        var skins = Profile.GetSkinItemIds(playerId);
        skinObjs.Fill(copyItem, skinPar, skins.Index(), (row, skin) =>
        {
            row.playerId = playerId;
            row.OnClick = RefreshChoose;
            row.Init(skin.Item, skin.Index);
        });
        scrollRect.VerticalPosition = 1;
        RefreshChoose(-1);
    }

    /// <summary>Shows the hero in a skin; -1 stands for the equipped one.</summary>
    public void RefreshChoose(int index)
    {
        if (index == -1) index = Profile.GetSkinIndex(playerId);
        Text_Content.text = index == 0 ? "无" : CheckAttrString(playerId, index);
        obj_Choose.SetParent(skinObjs[index].Transform, keepWorldTransform: false);
        obj_Choose.LocalPosition = default;
        LumaronUpgradePanel.Instance!.RefreshModel(index == 0 ? -1 : index);
    }

    /// <summary>Turns "攻击力%_0.02,生命值_500" into text, with a line for each attribute.</summary>
    public string CheckAttrString(int playerId, int index)
    {
        if (ConfigData.Instance.skinConfigData.GetValueOrDefault(playerId)?.GetValueOrDefault(index) is not { } row)
        {
            DravoLog.Error($"hero {playerId} has no skin {index}");
            return "";
        }
        var text = new StringBuilder();
        var entries = row.attr.Split(',');
        for (var i = 0; i < entries.Length; i++)
        {
            if (entries[i].Split('_') is not [var name, var value]) continue;
            if (name.Contains('%'))
            {
                name = name.Split('%')[0];
                value = Texts.Of(Texts.ToFloat(value) * 100) + "%";
            }
            var lineBreak = i < entries.Length - 1 ? "\n" : "";
            text.Append(Language.Of("{0}加成{1}{2}", Language.Of(name), value, lineBreak));
        }
        return text.ToString();
    }
}
