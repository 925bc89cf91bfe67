using System.Numerics;

namespace Game.Screens;

/// <summary>One slot of a team: a card that shows the hero in it. The player's own heroes can be removed by dragging or clicking them.</summary>
public sealed class PVPRoleHeadIconItem : DragItem, IPointerClick
{
    private const float HalfFlipSeconds = 0.15f;
    private const float LandSeconds = 0.25f;

    /// <summary>Marks the slot that is filled next.</summary>
    public SceneObject obj_select;
    /// <summary>Shown while the slot has a hero.</summary>
    public Image Img_headIcon;
    public Image img_figure;
    public Image Img_Cbas;
    public Text txt_name;
    /// <summary>The back of the card, shown while the slot is empty.</summary>
    public SceneObject back;

    public PVPIcon pvp_icon { get; set; }

    public bool IsFilled => Img_headIcon.Object.ActiveSelf;

    protected override Image Picture => Img_headIcon;

    protected override bool CanDrag
    {
        get
        {
            if (!PVPRolePanel.Instance!.obj_readyBtn.ActiveSelf) return IsFilled;
            Tip.Show("已准备，请等候");
            return false;
        }
    }

    /// <summary>Shows one of the player's own heroes.</summary>
    public void InitUser(int roleId)
    {
        HeroBadge.Show(Img_Cbas, roleId);
        ShowHero(roleId, DataManager.Instance.GetSkinIndex(roleId));
        Transform.LocalScale = new Vector3(1.08f);
        Tween.Scale(Transform, 1, LandSeconds).Eased(Ease.OutBack).Unscaled();
    }

    /// <summary>Turns the card over to show a hero of the rival.</summary>
    public void FlipToHero(PVPRoleId hero, int quality)
    {
        SoundManager.Play("pick.turn");
        Tween.Scale(Transform, new Vector3(0, 1.06f, 1), HalfFlipSeconds).Eased(Ease.InQuad).OnDone(() =>
        {
            ImageUtil.SetSprite(Img_Cbas, DataManager.player_DCBAS + (PlayerQuality)quality);
            ShowHero(hero.roleId, hero.skinIndex);
            Tween.Scale(Transform, Vector3.One, HalfFlipSeconds).Eased(Ease.OutQuad);
        });
    }

    public void OnPointerClick(PointerData data)
    {
        // Only the player's own cards can be taken away.
        if (setParentForDragItem == null || !CanDrag) return;
        var index = pvp_icon.pvpIconIndex;
        SoundManager.self.SetEffectAC(SoundManager.self.exit);
        SetDragUnEquiped(PVPRolePanel.Instance!.pvpTeamIds.Find(member => member.pos == index)!, index);
    }

    /// <summary>Empties the slot.</summary>
    public void Refresh() => Show(isFilled: false);

    /// <summary>Takes its hero out of the team.</summary>
    public void SetDragUnEquiped(PVPRoleId member, int index)
    {
        FinishDrag();
        var panel = PVPRolePanel.Instance!;
        panel.pvpTeamIds.Remove(member);
        DataManager.Instance.SavePVPTeamIds(panel.pvpTeamIds);
        panel.Icon_player[index].Refresh();
        Array.Find(panel.lmrItem, tile => tile.roleId == member.roleId)?.LeaveTeam();
        panel.CheckSelect();
    }

    protected override void OnDropped(Vector3 position) => UGameEventDispatcher.dispatcherEvent(sender: null, new PVPIconEndDragEvent(this));

    private void ShowHero(int hero, int skin)
    {
        ImageUtil.SetSprite(img_figure, PictureNames.Figure(hero));
        ImageUtil.SetSprite(Img_headIcon, PictureNames.InSkin(DataManager.Instance.GetPvpSprite(hero), skin));
        txt_name.text = UDataSupport.Instance.GetItemName(hero);
        Show(isFilled: true);
    }

    private void Show(bool isFilled)
    {
        obj_select.Hide();
        back.SetActive(!isFilled);
        foreach (var part in (Component[])[Img_headIcon, img_figure, Img_Cbas, txt_name]) part.Object.SetActive(isFilled);
    }
}
