namespace Game.Screens;

/// <summary>The names of pictures of which there is one for each hero, element or grade.</summary>
internal static class PictureNames
{
    /// <summary>A hero as a figure as tall as the screen.</summary>
    public static string Figure(int hero) => $"figure_{hero}";

    /// <summary>A hero's picture in a skin; 0 stands for no skin.</summary>
    public static string InSkin(string picture, int skin) => skin > 0 ? $"{picture}_{skin}" : picture;

    /// <summary>The icon of strength, agility or wisdom.</summary>
    public static string HeroClass(int? roleType) => "UI_main_sign" + Texts.Of(roleType ?? 1);

    public static string Element(int cardType) => DataManager.card_TYPES + Texts.Of(cardType);

    /// <summary>The frame of an item.</summary>
    public static string Frame(int stars) => "UI_DropItem_kuang" + Texts.Of(5 - stars);
}
