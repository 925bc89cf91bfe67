namespace Game.Data;

/// <summary>What a completed capsule link does in battle.</summary>
public sealed class CapsuleLink_Data
{
    public int id;
    public int level;
    public string name = "";
    public string prefabName = "";
    public string linkIds = "";
    public float duration;
    public float attack;
    public float attackself;
    public float critRate;
    public float bloodVol;
    public float critDamage;
    public float shield;
    public float dizziness;
    public float poisoning;
    public float defense;
    public float dodge;
    public float fear;
    public float specialTime;
}
