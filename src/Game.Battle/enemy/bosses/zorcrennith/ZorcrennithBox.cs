using System.Numerics;

namespace Game.Battle;

/// <summary>The box in which the crab boss drops the hero.</summary>
public sealed class ZorcrennithBox : Component
{
    private Animator? animator;

    /// <summary>Carries the hero.</summary>
    public Transform? childTF => animator?.Transform;

    protected override void OnCreated() => animator = GetInChildren<Animator>(true);

    protected override void OnDisabled()
    {
        if (childTF is { } carrier) carrier.LocalPosition = Vector3.Zero;
    }

    public void PlayStart() => animator?.Play("start");
}
