using System.Numerics;

namespace Game.Battle;

/// <summary>The ring over a beaten monster: it empties while the finisher can still be used.</summary>
public sealed class KOMark : FollowingMark
{
    public Image circle;

    private Transform? followTF;
    private float heigh;
    private float life;

    public void Init(Transform followTF, float height)
    {
        this.followTF = followTF;
        this.heigh = height;
        life = GameControl.Instance?.keepKOBtnTm ?? 0;
        circle.fillAmount = 1;
        Follow();
    }

    protected override void Update()
    {
        if (!followTF.Exists() || GameControl.Instance is not { } battle || battle.CurGameState == GameState.Win)
        {
            Object.Hide();
            return;
        }
        life -= Time.Step;
        if (life >= 0) circle.fillAmount = life / battle.keepKOBtnTm;
        else Object.Hide();
    }

    protected override void Follow() => PlaceOver(followTF!.Position + new Vector3(0, heigh, 0));
}
