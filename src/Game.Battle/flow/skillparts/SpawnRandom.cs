using System.Numerics;

namespace Game.Battle;

/// <summary>Strikes at some of its points, chosen at random each time.</summary>
public sealed class SpawnRandom : TelegraphedStrike
{
    public SceneObject[] spawnPoints = [];
    public int length;

    private Vector3[] spawnPos = [];

    protected override void Mark()
    {
        var left = spawnPoints.ToList();
        spawnPos = new Vector3[Math.Min(length, left.Count)];
        for (var i = 0; i < spawnPos.Length; i++)
        {
            var drawn = Dice.Int(0, left.Count);
            spawnPos[i] = left[drawn].Transform.Position;
            left.RemoveAt(drawn);
            Warn(effectPrefab, spawnPos[i], delay);
        }
    }

    protected override void Strike()
    {
        foreach (var place in spawnPos) Bind(Launch(attackPrefab, place));
    }
}
