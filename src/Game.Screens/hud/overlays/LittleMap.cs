using System.Numerics;

namespace Game.Screens;

/// <summary>The small map: how far the hero has come in the level, and where the enemies are.</summary>
public sealed class LittleMap : Component
{
    public UIRect mapStart;
    public UIRect mapEnd;
    public UIRect playerPos;
    /// <summary>Copied for each enemy.</summary>
    public UIRect enemyPos;
    public Transform enemyParent;
    /// <summary>Shown when the level has an end that the hero must reach.</summary>
    public SceneObject flag;

    private readonly List<UIRect> enemyPosList = [];
    private float startZ;
    private float mileage;
    private float mapLength;

    public void InitLevelInfo(LevelInformation info)
    {
        startZ = info.startZ;
        mileage = info.endZ - info.startZ;
        flag.SetActive(info.showFlag);
        mapLength = mapEnd.AnchoredPosition.X - mapStart.AnchoredPosition.X;
    }

    public void UpdateMap(float playerX, float[] enemyXs)
    {
        PlaceMarker(playerPos, playerX);
        while (enemyPosList.Count < enemyXs.Length) enemyPosList.Add((UIRect)enemyPos.Object.Copy(enemyParent).Transform);
        for (var i = 0; i < enemyPosList.Count; i++)
        {
            if (i < enemyXs.Length) PlaceMarker(enemyPosList[i], enemyXs[i]);
            enemyPosList[i].Object.SetActive(i < enemyXs.Length);
        }
    }

    protected override void OnDisabled()
    {
        foreach (var marker in enemyPosList) marker.Object.Hide();
    }

    private void PlaceMarker(UIRect marker, float z)
    {
        var x = mapStart.AnchoredPosition.X + mapLength * ((z - startZ) / mileage);
        marker.AnchoredPosition = new Vector2(x, marker.AnchoredPosition.Y);
    }
}
