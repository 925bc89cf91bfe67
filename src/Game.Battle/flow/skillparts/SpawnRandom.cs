using System.Numerics;

namespace Game.Battle;

/// <summary>Strikes at some of its points, chosen at random each time.</summary>
public sealed class SpawnRandom : TelegraphedStrike
{
    public SceneObject[] spawnPoints = [];
    public int length;

    private Vector3[] spawnPos = [];

    protected override void MarkTargets()
    {
        var remainingPoints = spawnPoints.ToList();
        spawnPos = new Vector3[Math.Min(length, remainingPoints.Count)];
        for (var i = 0; i < spawnPos.Length; i++)
        {
            var index = Dice.Int(0, remainingPoints.Count);
            spawnPos[i] = remainingPoints[index].Transform.Position;
            remainingPoints.RemoveAt(index);
            ShowWarning(effectPrefab, spawnPos[i], delay);
        }
    }

    protected override void Strike()
    {
        foreach (var position in spawnPos) InitLaunched(Launch(attackPrefab, position));
    }
}
