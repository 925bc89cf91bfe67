using System.Numerics;

namespace Game.Screens;

/// <summary>The avatars to choose from, shown beside the current one. The choice is saved at once.</summary>
public sealed class ChangeHeadIcon : Component
{
    public Transform tf_fitPos;
    /// <summary>The name of the chosen picture is saved.</summary>
    public Image[] headIcons = [];
    public SceneObject[] obj_gou = [];

    private Action? callBackChangeHeadIcon;

    private static DataManager Profile => DataManager.Instance;

    public void Show(Transform target, Action? callBack) => Show(new Vector2(target.Position.X, target.Position.Y), callBack);

    public void Show(Vector2 targetPos, Action? callBack)
    {
        Object.Show();
        tf_fitPos.Position = new Vector3(targetPos, 0);
        tf_fitPos.LocalPosition = tf_fitPos.LocalPosition with { Z = 0 };
        callBackChangeHeadIcon = callBack;
        var selectedIndex = Array.FindIndex(headIcons, icon => icon.sprite?.Name == Profile.pvpPlayerIcon);
        for (var i = 0; i < obj_gou.Length; i++) obj_gou[i].SetActive(i == selectedIndex);
    }

    public void OnClickToSelect(int index)
    {
        Profile.pvpPlayerIcon = headIcons[index].sprite?.Name ?? Profile.pvpPlayerIcon;
        callBackChangeHeadIcon?.Invoke();
        Object.Hide();
    }

    public void OnClickToClose() => Object.Hide();

    /// <summary>Closes the avatar list, so that Back doesn't close the screen below it yet. Returns false if the list wasn't open.</summary>
    public static bool CloseIfOpen()
    {
        if (World.First<ChangeHeadIcon>() is not { } avatarList) return false;
        avatarList.OnClickToClose();
        return true;
    }
}
