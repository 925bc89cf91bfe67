namespace Game;

/// <summary>Rolls into a ball and bounces about.</summary>
public sealed class Plessor : Enemy
{
    public SceneObject? qiu;
    public int maxHurtTimesForQiu = 3;

    public int curHurtTimesForQiu { get; set; }
}
