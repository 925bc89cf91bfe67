namespace Game;

/// <summary>The box in which the crab drops the hero.</summary>
public sealed class ZorcrennithBox : Component
{
    public Transform childTF;

    public void PlayStart() => GetInChildren<Animator>()?.Play("start");
}
