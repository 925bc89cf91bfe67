namespace Game.Screens;

/// <summary>The skills that the hero has from links between capsules.</summary>
public sealed partial class GenePanel : ICapsuleList
{
    public SceneObject obj_skillInfo;
    public Image Img_skill;
    public Text txt_skillName;
    public Text txt_Describe;
    /// <summary>The capsules of the link.</summary>
    public List<Image> Img_item = [];
    /// <summary>The arrows to the other links, shown if there is more than one.</summary>
    public List<SceneObject> obj_choose = [];

    public List<CapsuleLinkSkill> linkSkill { get; private set; } = [];
    public int chooseIndex { get; private set; }

    public void OnClickGeneSkill()
    {
        linkSkill = Profile.GetCapsuleLinkSkill(playerId, null);
        if (linkSkill.Count == 0)
        {
            Tip.Show("未达成胶囊连协!");
            return;
        }
        chooseIndex = 0;
        obj_skillInfo.Show();
        // Show it above the details of a capsule that may still be open.
        obj_skillInfo.Transform.SetAsLastSibling();
        foreach (var arrow in obj_choose) arrow.SetActive(linkSkill.Count > 1);
        RefreshSkillPanel();
    }

    public void OnClickNext() => SwitchLink(1);

    public void OnClickPre() => SwitchLink(-1);

    public void OnCloseSkill() => obj_skillInfo.Hide();

    /// <summary>Closes the link, or the details of a capsule. Returns whether one was open.</summary>
    public bool TryClose()
    {
        var isOpen = obj_skillInfo.ActiveInTree || capsuleSlots.Exists(slot => slot.capsuleItem.detailInfo?.Object.ActiveInTree == true);
        OnCloseSkill();
        foreach (var slot in capsuleSlots) slot.capsuleItem.HideDetail();
        return isOpen;
    }

    void ICapsuleList.CloseDetails() => TryClose();

    private void SwitchLink(int direction)
    {
        chooseIndex = (chooseIndex + direction + linkSkill.Count) % linkSkill.Count;
        RefreshSkillPanel();
    }

    private void RefreshSkillPanel()
    {
        var link = linkSkill[chooseIndex];
        txt_Describe.text = link.describe;
        txt_skillName.text = link.name;
        ImageUtil.SetSprite(Img_skill, link.icon);
        foreach (var (image, capsuleId) in Img_item.Zip(link.linkId))
        {
            ImageUtil.SetSprite(image, UDataManager.GetValueById<UDataItem>(capsuleId)?.icon ?? "");
        }
    }
}
