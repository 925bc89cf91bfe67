using System.Collections;

namespace Game.Screens;

/// <summary>A rival is found, and both sides pick their heroes within a time limit. The only way out is the fight.</summary>
public sealed partial class PVPRolePanel : UPanelBase<PVPRolePanel>
{
    private const int SecondsToPick = 60;
    private const int LeastHeroes = 2;
    private const float SecondsToStart = 2;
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
    /// <summary>A hero that is dragged at least this far from its place leaves the team.</summary>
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
        foreach (var place in (PVPRoleHeadIconItem[])[.. Icon_player, .. Icon_Ai]) place.Refresh();
        var heroes = Profile.GetPvpRoleIdSort();
        lmrItem.Show(heroes, static (item, hero) => item.Init(hero.id));
        ShowPlayer();
        PickRival();
        var isTutorial = Profile.guideFirstPVP == RankedTutorial.Fight || Profile.guidePVP == RankedTeamTutorial.Fight;
        foreach (var part in obj_daojishi) part.SetActive(!isTutorial);
        RestartRoutine(nameof(Guider));
        if (!isTutorial) StartRoutine(ChoosePlayer(SecondsToPick));
        CheckAIChoose();
    }

    /// <summary>Counts down the time to pick. When it runs out, the first heroes in the list join until there are enough.</summary>
    public IEnumerator ChoosePlayer(int seconds)
    {
        for (var left = seconds; left >= 1; left--)
        {
            txt_Daojishi.text = $"{left:00}";
            img_clock.fillAmount = (float)left / seconds;
            if (left <= TickingSeconds && !roleConfirm) SoundManager.Play("pick.tick" + Texts.Of(left));
            yield return Wait.Seconds(1);
        }
        if (roleConfirm) yield break;
        foreach (var tile in lmrItem)
        {
            if (pvpTeamIds.Count >= Icon_player.Length) break;
            if (tile.Img_zhan.Enabled) continue;
            tile.OnClickToSelect();
            if (pvpTeamIds.Count >= LeastHeroes) break;
        }
        if (pvpTeamIds.Count >= LeastHeroes) StartRoutine(StartGame());
    }

    public void OnClickStart(bool isAiClick)
    {
        if (pvpTeamIds.Count >= LeastHeroes) roleConfirm = true;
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
        HidePanelSelf(true);
        LoadingPanel.EnterBattle();
    }

    /// <summary>Shows a hero in a place of the player's team.</summary>
    public void CheckRoleIcon(int pos, int roleId)
    {
        Icon_player[pos].InitUser(roleId);
        CheckSelect();
    }

    /// <summary>Marks the first empty place, and whether the team is large enough. Until then, the space bar picks the next hero.</summary>
    public void CheckSelect()
    {
        var next = Array.Find(Icon_player, place => !place.IsFilled);
        foreach (var place in Icon_player) place.obj_select.SetActive(place == next);
        var isFew = pvpTeamIds.Count < LeastHeroes;
        obj_few.SetActive(obj_startBtn.ActiveSelf && isFew);
        // The press that completes the team must not confirm it too.
        obj_startBtn.Get<DelayedHotkey>()!.Enabled = !isFew;
        var proposed = isFew ? Array.Find(lmrItem, static tile => tile.CanJoin) : null;
        foreach (var tile in lmrItem) tile.obj_proposed.SetActive(tile == proposed);
    }

    public void RoleIconEndDragEventCall(PVPIconEndDragEvent evt)
    {
        var dragged = evt.IconItem;
        var drop = dragged.setParentForDragItem!.dragImage!.Transform.Position;
        var place = Profile.GetMinPVP(dragged.pvp_icon, drop.X, drop.Y, iconDragUnEquipedValue);
        if (pvpTeamIds.Find(member => member.pos == place) is { } member) dragged.SetDragUnEquiped(member, place);
        else dragged.Land();
    }

    protected override void _Awake()
    {
        for (var i = 0; i < Icon_player.Length; i++) Icon_player[i].pvp_icon = new PVPIcon(i, Icon_player[i].Object);
    }

    protected override void _OnEnable()
        => this.Listen<PVPIconEndDragEvent>(PVPIconEndDragEvent.PVPIconEndDragEventTag, RoleIconEndDragEventCall);

    private IEnumerator StartGame()
    {
        yield return Wait.Seconds(SecondsToStart);
        OnClickStart(true);
    }

    private void ShowPlayer()
    {
        var division = Profile.pvpHelper.CurDivision;
        ImageUtil.SetSprite(Img_player, Profile.pvpPlayerIcon);
        txt_playerName.text = Nickname.OfPlayer;
        ImageUtil.SetSprite(Img_playerDiv, Profile.GetDivisionSprite(division));
        txt_playerDiv.text = Profile.GetDivisionTxt(division, false);
        CheckSelect();
    }
}
