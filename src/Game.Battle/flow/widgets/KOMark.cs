using System.Numerics;

namespace Game.Battle;

/// <summary>The ring over a beaten monster: it empties while the finisher can still be used.</summary>
public sealed class KOMark : FighterMark
{
    public Image circle;

    private Transform? followTF;
    private float heigh;
    private float life;

    public void Init(Transform followTF, float heigh)
    {
        (this.followTF, this.heigh) = (followTF, heigh);
        life = GameControl.Instance?.keepKOBtnTm ?? 0;
        circle.fillAmount = 1;
        PlaceOver(followTF);
    }

    protected override void Update()
    {
        if (!followTF.Exists() || !IsSeen || GameControl.Instance is not { } battle || battle.CurGameState == GameState.Win)
        {
            Object.Hide();
            return;
        }
        PlaceOver(followTF);
        life -= Time.Step;
        if (life >= 0) circle.fillAmount = life / battle.keepKOBtnTm;
        else Object.Hide();
    }

    private void PlaceOver(Transform monster) => Place(monster.Position + new Vector3(0, heigh, 0));
}
