using System.Collections;

namespace Game.Screens;

/// <summary>A rival is found, and both sides pick their heroes within a time limit. The only way out is the fight.</summary>
public sealed partial class PVPRolePanel : UPanelBase<PVPRolePanel>
{
    private const int PickSeconds = 60;
    private const int MinHeroes = 2;
    private const float StartDelaySeconds = 2;
    private const int TickingSeconds = 10;

    public Text txt_Daojishi;
    public Image img_clock;
    public PVPRoleHeadIconItem[] Icon_player = [];
    public Image Img_player;
    public Text txt_playerName;
    public Image Img_playerDiv;
    public Text txt_playerDiv;
    public SceneObject obj_readyBtn;
    public SceneObject obj_startBtn;
    /// <summary>Covers the start button until enough heroes are chosen.</summary>
    public SceneObject obj_few;
    public PVPSelectLMRItem[] lmrItem = [];
    /// <summary>A hero that is dragged at least this far from its slot leaves the team.</summary>
    public float iconDragUnEquipedValue = 2;
    public ScrollView scroll;
    public SceneObject[] obj_daojishi = [];
    public SceneObject obj_Refresh;

    public List<PVPRoleId> pvpTeamIds { get; } = [];
    /// <summary>Whether the player has confirmed the team.</summary>
    public bool roleConfirm { get; private set; }

    private static DataManager Profile => DataManager.Instance;

    public static void Show() => Open().Init();

    public void Init()
    {
        obj_Refresh.Show();
        Profile.pvpHelper.GetPvpNearUser(() =>
        {
            obj_Refresh.Hide();
            RefreshPanel();
        });
    }

    public void RefreshPanel()
    {
        obj_startBtn.Show();
        obj_readyBtn.Hide();
        foreach (var slot in (PVPRoleHeadIconItem[])[.. Icon_player, .. Icon_Ai]) slot.Refresh();
        var heroes = Profile.GetPvpRoleIdSort();
        lmrItem.Show(heroes, static (item, hero) => item.Init(hero.id));
        ShowPlayer();
        PickRival();
        var isTutorial = Profile.guideFirstPVP == RankedTutorial.Fight || Profile.guidePVP == RankedTeamTutorial.Fight;
        foreach (var part in obj_daojishi) part.SetActive(!isTutorial);
        RestartRoutine(nameof(Guider));
        if (!isTutorial) StartRoutine(ChoosePlayer(PickSeconds));
        CheckAIChoose();
    }

    /// <summary>Counts down the time to pick. When it runs out, the first heroes in the list join until there are enough.</summary>
    public IEnumerator ChoosePlayer(int seconds)
    {
        for (var remainingSeconds = seconds; remainingSeconds >= 1; remainingSeconds--)
        {
            txt_Daojishi.text = $"{remainingSeconds:00}";
            img_clock.fillAmount = (float)remainingSeconds / seconds;
            if (remainingSeconds <= TickingSeconds && !roleConfirm) SoundManager.Play("pick.tick" + Texts.Of(remainingSeconds));
            yield return Wait.Seconds(1);
        }
        if (roleConfirm) yield break;
        foreach (var tile in lmrItem)
        {
            if (pvpTeamIds.Count >= Icon_player.Length) break;
            if (tile.Img_zhan.Enabled) continue;
            tile.OnClickToSelect();
            if (pvpTeamIds.Count >= MinHeroes) break;
        }
        if (pvpTeamIds.Count >= MinHeroes) StartRoutine(StartGame());
    }

    public void OnClickStart(bool isAiClick)
    {
        if (pvpTeamIds.Count >= MinHeroes) roleConfirm = true;
        if (!roleConfirm)
        {
            if (!isAiClick) Tip.Show("请选择出战英雄");
            return;
        }
        if (!AiConfirm)
        {
            if (!obj_readyBtn.ActiveSelf) SoundManager.Play("pick.lock");
            obj_readyBtn.Show();
            obj_startBtn.Hide();
            return;
        }
        HidePanelSelf(destroyOnHide: true);
        LoadingPanel.EnterBattle();
    }

    /// <summary>Shows a hero in a slot of the player's team.</summary>
    public void CheckRoleIcon(int pos, int roleId)
    {
        Icon_player[pos].InitUser(roleId);
        CheckSelect();
    }

    /// <summary>Marks the first empty slot, and whether the team is large enough. Until then, the space bar picks the next hero.</summary>
    public void CheckSelect()
    {
        var nextSlot = Array.Find(Icon_player, slot => !slot.IsFilled);
        foreach (var slot in Icon_player) slot.obj_select.SetActive(slot == nextSlot);
        var isTeamTooSmall = pvpTeamIds.Count < MinHeroes;
        obj_few.SetActive(obj_startBtn.ActiveSelf && isTeamTooSmall);
        // The press that completes the team must not confirm it too.
        obj_startBtn.Get<DelayedHotkey>()!.Enabled = !isTeamTooSmall;
        var proposedTile = isTeamTooSmall ? Array.Find(lmrItem, static tile => tile.CanJoin) : null;
        foreach (var tile in lmrItem) tile.obj_proposed.SetActive(tile == proposedTile);
    }

    public void RoleIconEndDragEventCall(PVPIconEndDragEvent evt)
    {
        var draggedIcon = evt.IconItem;
        var dropPosition = draggedIcon.setParentForDragItem!.dragImage!.Transform.Position;
        var index = Profile.GetMinPVP(draggedIcon.pvp_icon, dropPosition.X, dropPosition.Y, iconDragUnEquipedValue);
        if (pvpTeamIds.Find(member => member.pos == index) is { } member) draggedIcon.SetDragUnEquiped(member, index);
        else draggedIcon.FinishDrag();
    }

    protected override void _Awake()
    {
        for (var i = 0; i < Icon_player.Length; i++) Icon_player[i].pvp_icon = new PVPIcon(i, Icon_player[i].Object);
    }

    protected override void _OnEnable()
        => this.Listen<PVPIconEndDragEvent>(PVPIconEndDragEvent.PVPIconEndDragEventTag, RoleIconEndDragEventCall);

    private IEnumerator StartGame()
    {
        yield return Wait.Seconds(StartDelaySeconds);
        OnClickStart(isAiClick: true);
    }

    private void ShowPlayer()
    {
        var division = Profile.pvpHelper.CurDivision;
        ImageUtil.SetSprite(Img_player, Profile.pvpPlayerIcon);
        txt_playerName.text = Nickname.OfPlayer;
        ImageUtil.SetSprite(Img_playerDiv, Profile.GetDivisionSprite(division));
        txt_playerDiv.text = Profile.GetDivisionTxt(division, isLoading: false);
        CheckSelect();
    }
}
