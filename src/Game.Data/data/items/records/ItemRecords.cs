using System.Numerics;

namespace Game.Data;

/// <summary>The position of a card slot on the screen, for dropping a dragged card.</summary>
public sealed class CardSlotPos(int cardSlotIndex, Vector2 cardSlotPos)
{
    public int cardSlotIndex = cardSlotIndex;
    public Vector2 cardSlotPos = cardSlotPos;
}

/// <summary>The position of a rune slot on the screen, for dropping a dragged rune.</summary>
public sealed class RuneSlotPos(int runeSlotIndex, Vector2 runeSlotPos)
{
    public int runeSlotIndex = runeSlotIndex;
    public Vector2 runeSlotPos = runeSlotPos;
}

/// <summary>One entry of an item list: how many there may be, and how likely.</summary>
public sealed class ItemList(int id, string name, int minNum, int maxNum, float achiveRate)
{
    public int id = id;
    public string name = name;
    public int minNum = minNum;
    public int maxNum = maxNum;
    public float achiveRate = achiveRate;
}

/// <summary>The hero that is being tried out.</summary>
public sealed class TryInfo
{
    public bool isTry;
    public int tryItemId;
}

/// <summary>A skill and its position on a hero.</summary>
public sealed class UsedSkillInfo(int skillId, int skillPos)
{
    public int skillId = skillId;
    public int skillPos = skillPos;
}

/// <summary>What a VIP level offers.</summary>
public sealed class VipPrivilege
{
    public List<string> privilegeDes = [];
    public List<RewardAttr> vipRewards = [];
}

/// <summary>One reward: an item, how many, and for mails the kind of entry.</summary>
public sealed class RewardAttr
{
    public int itemId;
    public int num;
    public int rewadrType;

    public RewardAttr() { }

    public RewardAttr(int itemId, int num)
    {
        this.itemId = itemId;
        this.num = num;
    }

    /// <summary>"item_count", as templates write it.</summary>
    public static bool TryParse(string text, out RewardAttr reward)
    {
        reward = new RewardAttr();
        return text.Split('_') is [var item, var count] && int.TryParse(item, out reward.itemId) && int.TryParse(count, out reward.num);
    }
}
