namespace Game.Screens;

/// <summary>The first page: all capsules, their materials, and the skills of capsules that belong together.</summary>
public sealed partial class LaboratoryPanel : ICapsuleList
{
    private static readonly Color UnownedTint = new(0.5f, 0.53f, 0.66f);

    public CapsuleItem capsuleItem;
    public Transform trans_Par;
    public ShowItemIconAndNum[] needMaterial = [];
    /// <summary>The selected capsule, enlarged.</summary>
    public CapsuleItem showItem;
    public Text txt_owned;
    public ShowCapsuleSkill[] capsuleSkill = [];
    public SceneObject obj_skillInfo;
    public Image img_skill;
    public Text txt_skillName;
    public Text txt_describe;
    public Image[] img_skillIcon = [];
    /// <summary>The tutorial adds each of these materials if the player has fewer of it.</summary>
    public RewardAttr[] rewardItems = [];

    public List<CapsuleItem> capsuleItems { get; } = [];
    public int chooseIndex { get; private set; }
    public int curCapsuleId { get; private set; }
    public List<RewardAttr> nowMaterail { get; private set; } = [];

    int ICapsuleList.SelectedCapsuleId => curCapsuleId;

    public void CheckItem()
    {
        curCapsuleId = (int)ItemIdEnum.胶囊起始 + chooseIndex;
        var ids = Enumerable.Range((int)ItemIdEnum.胶囊起始, ConfigData.Instance.capsuleConfidData.Count);
        capsuleItems.Fill(capsuleItem, trans_Par, ids, static (item, id) => item.Init(id, index: 0, usesMainIcon: true));
    }

    public void SelectCapsule(int capsuleId)
    {
        curCapsuleId = capsuleId;
        chooseIndex = capsuleId - (int)ItemIdEnum.胶囊起始;
        RefreshPanel();
    }

    public void RefreshCapsule()
    {
        var capsule = new Capsule(curCapsuleId, index: 0, pos: -1);
        nowMaterail = capsule.synthesisMaterial;
        needMaterial.Show(nowMaterail, static (icon, material) => icon.Init(material.itemId, material.num, showsOwnedCount: true));
        // The materials of a second copy would also make another capsule.
        NextButton.Highlight(obj_GetBtn, CapsuleMaking.Missing(nowMaterail) == null, isRisky: Store.GetItemCount(curCapsuleId) > 0);
        showItem.Init(curCapsuleId, index: 0);
        ImageUtil.SetSprite(showItem.img_capsuleIcon, $"lab_capsule_{curCapsuleId}");
        foreach (var item in capsuleItems)
        {
            item.Init(item.capsuleId, index: 0);
            var ownedCount = Store.GetItemCount(item.capsuleId);
            if (item.txt_num != null) item.txt_num.text = ownedCount > 0 ? Texts.Of(ownedCount) : "";
            var tint = ownedCount > 0 || item.capsuleId == curCapsuleId ? Color.White : UnownedTint;
            item.img_capsuleIcon.color = tint;
            item.img_ground!.color = tint;
        }
        txt_owned.text = $"{capsuleItems.Count(static item => Store.GetItemCount(item.capsuleId) > 0)}/{capsuleItems.Count}";
        var skills = CardSlotManager.Instance!.FitCapsuleLink(capsule);
        capsuleSkill.Show(skills, static (row, skill) => row.Init(skill));
    }

    public void RefreshSkillDetail(CapsuleLinkSkill linkSkill)
    {
        ImageUtil.SetSprite(img_skill, linkSkill.icon);
        txt_describe.text = linkSkill.describe;
        txt_skillName.text = linkSkill.name;
        foreach (var (icon, id) in img_skillIcon.Zip(linkSkill.linkId))
        {
            ImageUtil.SetSprite(icon, UDataManager.GetValueById<UDataItem>(id)?.icon ?? "");
        }
    }

    public void OnClickCloseSkill() => obj_skillInfo.Hide();

    public void OnClickSyn()
    {
        if (CapsuleMaking.Missing(nowMaterail) is { } missing)
        {
            PushPanel.Show(missing.itemId, null);
            return;
        }
        if (!CapsuleMaking.Make(curCapsuleId, nowMaterail))
        {
            Tip.Show("该卡牌已装备,请卸载该卡牌");
            return;
        }
        GetNewPanel.Show(new RewardAttr[] { new(curCapsuleId, 1) }, () =>
        {
            if (Profile.savePassChapterI != ElementTutorial.Stage || Profile.guideElement != ElementTutorial.LeaveLaboratory) return;
            ShowHint(obj_Close, "瓦伦：这颗归你了。回去给英雄装上。", () => Profile.guideElement = ElementTutorial.Done);
        });
        RefreshPanel();
    }

    private void ShowMakingTutorial()
    {
        foreach (var item in rewardItems)
        {
            if (Store.GetItemCount(item.itemId) < item.num) Store.AddItemCount(item.itemId, item.num);
        }
        RefreshPanel();
        ShowHint(obj_GetBtn, "瓦伦：做的不错。现在让我们看看收集的物品能做什么。", () => Profile.guideElement = ElementTutorial.LeaveLaboratory);
    }
}
