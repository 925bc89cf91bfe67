using System.Globalization;

namespace Game;

/// <summary>The publisher's library for adverts and rewarded videos. Their places are numbers, those of videos below 0.</summary>
public static class KVTSDK
{
    public static readonly Push push = new();
    public static readonly User user = new();

    /// <summary>Answers with success, the kind, why not, and a number: the seconds to wait, or what the player has earned.</summary>
    public static void ShowAdAndVideo(int position, Action<bool, PushType, AdPlayResultCode, int>? callback)
        => push.ShowAdAndVideo(position, callback);

    /// <summary>The places that are open.</summary>
    public static List<int> getVideoDisplayPosInfo()
    {
        List<int> places = [];
        foreach (var place in Json.Read(push.getVideoPosInfo()).Items())
        {
            if (int.TryParse(place.Text(), CultureInfo.InvariantCulture, out var number)) places.Add(number);
        }
        return places;
    }

    public static string getCountryCode() => user.getCountryCode();

    internal static PushType KindOf(int position) => position < 0 ? PushType.Video : PushType.AD;
}
