using System.Numerics;

namespace Game.Battle;

/// <summary>The hero's skill slots, and the effects that a skill leaves behind.</summary>
public sealed partial class Player
{
    public NormalSkill? changePlayerSkill;

    /// <summary>The skill on each button, as an index of the hero's four skills; -1 for none.</summary>
    public int[] ChosenSkills { get; set; } = [0, 1, 2];

    /// <summary>Reported instead of a skill's reach when the skill is over.</summary>
    internal const float SkillOver = -1;

    private readonly List<SceneObject> skillEffectList = [];
    private bool checkSkillEffect;

    public int SkillOf(int button) => button >= 0 && button < ChosenSkills.Length ? ChosenSkills[button] : -1;
    internal int ButtonOf(int skill) => Array.IndexOf(ChosenSkills, skill);

    public void InitUsedSkillIndexs()
    {
        for (var i = 0; i < skills.Length; i++)
        {
            if (skillLevels.ElementAtOrDefault(i) <= 0) continue;
            foreach (var part in skills[i].Parts) part.InitConfig(this, i);
            if (skills[i].MidSkill != null) skills[i].MidSkill!.cdTm = 0;
        }
        if (skillsForKO.Length > 1)
        {
            foreach (var part in skillsForKO[1].Parts) part.InitConfig(this, RosterHero.Laser);
        }
        foreach (var effect in Object.GetAllInChildren<RecordEffectInBody>(true)) effect.PreSpawn();
    }

    public void InitPetSkillCd()
    {
        foreach (var slot in skills) slot.StartCooldown();
    }

    public float CheckSkillCD(int skillI) => skills.ElementAtOrDefault(skillI)?.MidSkill?.cdTm ?? 0;

    public bool CanSetSkill() => !IgnoresInput;

    public override void SkillReduction()
    {
        base.SkillReduction();
        foreach (var attack in Jumpattacks) CancelAttack(attack);
        CancelAttack(playerRushAttack);
        CancelAttack(gasSkill);
        CancelAttack(qteStartSkill);
        CancelAttack(qteEndSkill);
        foreach (var slot in skillsForKO) CancelAttack(slot);
    }

    public override void AddSkillEffect(SceneObject effect)
    {
        if (roleBaseType != RoleBaseType.PVPPlayer) skillEffectList.Add(effect);
    }

    public void InitSkillEffect()
    {
        checkSkillEffect = false;
        skillEffectList.Clear();
    }

    /// <summary>Whether the end of a skill has to wait for the effects that it left behind.</summary>
    public bool CheckWhenSkillEnd()
    {
        if (roleBaseType == RoleBaseType.PVPPlayer) return false;
        if (IsAnyEffectShown()) checkSkillEffect = true;
        return checkSkillEffect;
    }

    public void CheckSkillEffect()
    {
        if (!checkSkillEffect || IsAnyEffectShown()) return;
        checkSkillEffect = false;
        UGameEventDispatcher.dispatcherEvent(this, new PlayerSkillEvent(SkillOver));
    }

    public void SetPetOut() => SetAnimation(PlayerStateType.Dead);

    /// <summary>The companion uses its own skill together with that of its owner.</summary>
    internal void CallCompanion()
    {
        if (!IsUser || roleType != Companion.Summoner || CurSkill != Companion.Skill) return;
        Log.Info("发送召唤请求");
        if (GameControl.Instance is not { curPet: { Object.ActiveInTree: true, StateType: not PlayerStateType.Dead } pet } battle) return;
        if (curSkillPetPos != null) pet.Transform.Position = curSkillPetPos.Position;
        foreach (var slot in pet.skills) slot.MidSkill?.Object.Hide();
        pet.SetSkill(Companion.Skill);
        battle.isPetSkilling = true;
        pet.Transform.LocalAngles = new Vector3(0, 180 - Transform.LocalAngles.Y, 0);
    }

    private bool IsAnyEffectShown()
    {
        foreach (var effect in skillEffectList)
        {
            if (effect.Exists() && effect.ActiveInTree) return true;
        }
        return false;
    }
}
