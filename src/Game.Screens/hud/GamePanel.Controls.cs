using System.Collections;

namespace Game.Screens;

/// <summary>Attack, jump and skills, with their cooldowns.</summary>
public sealed partial class GamePanel
{
    /// <summary>Held longer than this, the attack button repeats the attack.</summary>
    private const float HoldDelaySeconds = 0.2f;
    /// <summary>Slightly more than the time from the press of a skill until it calls the companion.</summary>
    private const float CompanionCallSeconds = 0.5f;

    public OperationYaoGan yaoGan;
    /// <summary>The skill buttons by position, like the arrays below.</summary>
    public SceneObject[] skills = [];
    public Image[] img_skillsIcon = [];
    public Image[] img_skillCDMask = [];
    public Text[] txt_skillCD = [];
    /// <summary>Flashes when the skill is ready again.</summary>
    public TweenComponent[] skillReady = [];
    /// <summary>How long the hero's companion still stays, as a ring around the button that called it.</summary>
    public Image img_PetCd;
    public float petCd = 30;

    private bool isEnterAttack;
    /// <summary>Real time of the last press.</summary>
    private float time;
    private float[] skillCDs = [];
    private float curPetcd;

    private static int HeroRank
        => UDataSupport.Instance.GetItemLevel(DataManager.Instance.GetPlayerQualityId((int)DataManager.Instance.CurPlayerId));
    private bool IsAttackHeld => Time.UnscaledNow - time > HoldDelaySeconds;

    public void OnClickAttackButtonDown()
    {
        isEnterAttack = true;
        time = Time.UnscaledNow;
        Fight?.SetPlayerAttack();
    }

    public void OnClickAttackButtonUp()
    {
        isEnterAttack = false;
        if (IsAttackHeld) Fight?.SetPlayerWillAttack(false);
    }

    public void OnClickJump() => Fight?.SetPlayerJump();

    public void OnClickSkillButtonDown(int skillI)
    {
        if (Fight is not { } fight || fight.CheckSkillCD(skillI) > 0) return;
        fight.SetSkill(skillI);
        DravoLog.Log(Texts.Of(skillI));
    }

    public void OnClickSkillButtonUp(int skillI) => Fight?.SetCharge(skillI);

    /// <summary>Shows the skills of the current hero. Before the first level is won, the tutorial shows them one by one.</summary>
    public void ChangeSkillIcon()
    {
        var profile = DataManager.Instance;
        for (var i = 0; i < skills.Length; i++)
        {
            var skillId = profile.GetPlayerUsedSkillIdBySkillPos((int)profile.CurPlayerId, i);
            var item = skillId < 0 ? null : UDataManager.GetValueById<UDataItem>(skillId);
            skills[i].SetActive(item != null && HeroRank >= item.unLockLevel && !profile.IsNewPlayer);
            if (item != null) ImageUtil.SetSprite(img_skillsIcon[i], item.icon);
            img_skillCDMask[i].Object.Hide();
        }
        InitLaserSkill();
        skillCDs = new float[skills.Length];
    }

    private void RepeatHeldAttack()
    {
        if (!isEnterAttack || !IsAttackHeld || Time.Scale == 0) return;
        if (Input.Held(Key.MouseLeft) || Input.Held(FightKeys.Attack)) Fight?.SetPlayerAttack();
        else isEnterAttack = false;
    }

    private void ChangePlayerEventCall(ChangePlayerEvent evt)
    {
        if (!evt.isPlayer) return;
        ChangeSkillIcon();
        // The companion leaves together with the hero who called it.
        if (DataManager.Instance.CurPlayerId != (ItemIdEnum)Companion.Summoner) curPetcd = 0;
        // The new hero's burst is ready at once.
        StopRoutine(nameof(ExplosiveGasSkillEnterCD));
        img_baoQiCDMask.Object.Hide();
    }

    /// <summary>
    /// The event also comes for skills of the companion. The hero's own skill at that position is either ready then, or its cooldown is
    /// already shown.
    /// </summary>
    private void StartSkillCDCall(StartSkillCD evt)
    {
        var skillIndex = evt.skillPos;
        if (skillIndex < 0 || skillIndex >= skills.Length || img_skillCDMask[skillIndex].Object.ActiveSelf) return;
        if (Fight?.CheckSkillCD(skillIndex) > 0) StartRoutine(nameof(SkillEnterCD), skillIndex);
    }

    private IEnumerator SkillEnterCD(int skillI)
    {
        var fight = Fight!;
        skillCDs[skillI] = fight.CheckSkillCD(skillI);
        img_skillCDMask[skillI].Object.Show();
        // A companion whose time ended before the call would come back, and then stay for good.
        var isNewCall = !fight.CheckPet() || curPetcd < CompanionCallSeconds;
        if (DataManager.Instance.CurPlayerId == (ItemIdEnum)Companion.Summoner && CallsCompanion(skillI) && isNewCall)
        {
            curPetcd = petCd;
            img_PetCd.Transform.SetParent(skills[skillI].Transform, keepWorldTransform: false);
            img_PetCd.Transform.SetAsFirstSibling();
            img_PetCd.Object.Show();
        }
        var remainingSeconds = fight.CheckSkillCD(skillI);
        while (remainingSeconds > 0)
        {
            Cooldown.Show(img_skillCDMask[skillI], txt_skillCD[skillI], remainingSeconds, skillCDs[skillI]);
            yield return null;
            remainingSeconds = fight.CheckSkillCD(skillI);
        }
        img_skillCDMask[skillI].Object.Hide();
        skillReady[skillI].Restart();
    }

    private static bool CallsCompanion(int buttonIndex)
        => DataManager.Instance.GetPlayerUsedSkillIndexBySkillPos((int)Companion.Summoner, buttonIndex) == Companion.Skill;

    private void TickPet()
    {
        if (curPetcd > 0)
        {
            // The companion also leaves when its hero falls, and a revived hero may be without it.
            img_PetCd.Enabled = Fight?.CheckPet() == true;
            img_PetCd.fillAmount = curPetcd / petCd;
            curPetcd -= Time.Step;
        }
        else if (img_PetCd.Object.ActiveSelf)
        {
            Fight?.SetPetOut();
            img_PetCd.Object.Hide();
            curPetcd = 0;
        }
    }

    /// <summary>Hides the buttons while a skill controls the camera.</summary>
    private void OnCameraRotate(SkillCameraChangeEvent evt) => obj_normal.SetActive(!evt.isStart);
}
