using System.Numerics;

namespace Game.Screens;

/// <summary>The faces to choose from, beside the one that was tapped. The choice is kept at once.</summary>
public sealed class ChangeHeadIcon : Component
{
    public Transform tf_fitPos;
    /// <summary>What is kept is the name of the picture.</summary>
    public Image[] headIcons = [];
    public SceneObject[] obj_gou = [];

    private Action? callBackChangeHeadIcon;

    private static DataManager Profile => DataManager.Instance;

    public void Show(Transform beside, Action? callBack) => Show(new Vector2(beside.Position.X, beside.Position.Y), callBack);

    public void Show(Vector2 targetPos, Action? callBack)
    {
        Object.Show();
        tf_fitPos.Position = new Vector3(targetPos, 0);
        tf_fitPos.LocalPosition = tf_fitPos.LocalPosition with { Z = 0 };
        callBackChangeHeadIcon = callBack;
        var chosen = Array.FindIndex(headIcons, icon => icon.sprite?.Name == Profile.pvpPlayerIcon);
        for (var i = 0; i < obj_gou.Length; i++) obj_gou[i].SetActive(i == chosen);
    }

    public void OnClickToSelect(int index)
    {
        Profile.pvpPlayerIcon = headIcons[index].sprite?.Name ?? Profile.pvpPlayerIcon;
        callBackChangeHeadIcon?.Invoke();
        Object.Hide();
    }

    public void OnClickToClose() => Object.Hide();

    /// <summary>Back closes the faces before whatever they lie over. False when none are shown.</summary>
    public static bool GiveWay()
    {
        if (World.First<ChangeHeadIcon>() is not { } faces) return false;
        faces.OnClickToClose();
        return true;
    }
}
