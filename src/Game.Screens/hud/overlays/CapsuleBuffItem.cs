namespace Game.Screens;

/// <summary>An active capsule skill, with the seconds that it still lasts.</summary>
public sealed class CapsuleBuffItem : Component
{
    public Text txt_Time;
    public Image img_Icon;

    private float curTime;

    public void Init(CapsuleLinkSkill skill, float time)
    {
        ImageUtil.SetSprite(img_Icon, skill.icon);
        StartCapsuleSkill(time);
    }

    public void StartCapsuleSkill(float seconds) => curTime = seconds;

    protected override void Update()
    {
        if (curTime <= 0)
        {
            Object.Hide();
            return;
        }
        txt_Time.text = Cooldown.FormatSeconds(curTime);
        curTime -= Time.Step;
    }
}
