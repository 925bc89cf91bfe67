namespace Game;

/// <summary>Turns the hero into a mirror for a while: whoever hits him is hit.</summary>
public sealed class BaChiJing : Component
{
    private PassiveSkill? passiveSkill;
    private float rate;
    private float duration;
    private float endTm;
    private bool isTrigger;

    public bool IsReflecting => Time.Now < endTm;

    public bool GetBCJState() => IsReflecting;

    public void Init(float rate, float duation, PassiveSkill passiveSkill)
    {
        (this.rate, duration, this.passiveSkill, endTm) = (rate, duation, passiveSkill, 0);
        ResetTrigger();
        DravoLog.Log($"八尺镜：{rate * 100}%触发，持续{duation}秒");
    }

    public void Disarm() => (passiveSkill, endTm) = (null, 0);

    /// <summary>Each boss gives it another chance.</summary>
    public void ResetTrigger() => isTrigger = false;

    public void Release(int index)
    {
        if (passiveSkill?.CheckIndex(index) != true || isTrigger || Dice.Float(0, 1) > rate) return;
        (isTrigger, endTm) = (true, Time.Now + duration);
        DravoLog.Log("触发了八尺镜");
    }
}
