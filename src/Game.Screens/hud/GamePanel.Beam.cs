namespace Game.Screens;

/// <summary>The button of the beam, and its charge.</summary>
public sealed partial class GamePanel
{
    private const int FullProcess = 100;
    /// <summary>The lowest id of a beam. A hero whose skill has a lower one has no beam.</summary>
    private const int FirstLaserSkill = (int)ItemIdEnum.琉瑟激光技能;

    public SceneObject laserSkillObj;
    public SceneObject laserLock;
    public Text laserText;
    public SceneObject laserPar;
    public Image laserProcess;
    public int maxLaserPower = 100;
    /// <summary>In how many seconds the beam charges by one point on its own.</summary>
    public float laserAddTime = 3;

    private bool isLaserUnlock;
    private int curLaserPower;
    private float laserTimer;

    public void OnClickLaserZhansha()
    {
        if (!isLaserUnlock) Tip.Show("英雄级角色解锁此技能");
        else if (curLaserPower < maxLaserPower) Tip.Show("能量未满");
        else if (isEndGame) return;
        else if (Fight?.SetPlayerLaserZhansha() != true) OfferFinisher(isOffered: false);
        else SetLaserPower(0);
    }

    public void InitLaserSkill()
    {
        var profile = DataManager.Instance;
        laserSkillObj.SetActive(!IsPvp && (profile.selectChapterI > 0 || profile.selectLKChapterI > 0));
        var skill = profile.GetSkillDamageId((int)profile.CurPlayerId, RosterHero.Laser);
        if (skill < FirstLaserSkill)
        {
            laserSkillObj.Hide();
            return;
        }
        isLaserUnlock = HeroRank >= (UDataManager.GetValueById<UDataItem>(skill)?.unLockLevel ?? 0);
        if (!isLaserUnlock) curLaserPower = 0;
        laserLock.SetActive(!isLaserUnlock);
        laserText.Object.SetActive(isLaserUnlock);
        RefreshLaerPower();
    }

    public void RefreshLaerPower()
    {
        laserText.text = Texts.Of(curLaserPower) + "%";
        laserPar.SetActive(curLaserPower >= maxLaserPower);
        laserProcess.fillAmount = (float)curLaserPower / FullProcess;
    }

    private void SetLaserPower(int power)
    {
        curLaserPower = Math.Min(power, maxLaserPower);
        RefreshLaerPower();
    }

    private void OnLaserPowerChange(LaserPowerEvent evt)
    {
        if (isLaserUnlock) SetLaserPower(curLaserPower + evt.powerNum);
    }

    private void GrowLaserPower()
    {
        if (!isLaserUnlock) return;
        laserTimer += Time.Step;
        if (laserTimer < laserAddTime) return;
        laserTimer = 0;
        if (curLaserPower < maxLaserPower) SetLaserPower(curLaserPower + 1);
    }
}
