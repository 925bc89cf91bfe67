namespace Game.Screens;

/// <summary>The rival who was found, and whose heroes are shown one after the other.</summary>
public sealed partial class PVPRolePanel
{
    private const float FirstRevealSeconds = 2;
    private const float SeamFadeSeconds = 0.5f;

    public PVPRoleHeadIconItem[] Icon_Ai = [];
    public Image Img_Ai;
    public Text txt_AiName;
    public Image Img_AiDiv;
    public Text txt_AiDiv;
    /// <summary>Shows the rival large, before the small version in the corner.</summary>
    public SceneObject found;
    public Image img_found;
    public Text txt_found;
    public Image img_foundDiv;
    public Text txt_foundDiv;
    /// <summary>The line between the two sides.</summary>
    public Image seam;

    public InfoOfUser pvpPlayer { get; private set; }
    /// <summary>Whether all heroes of the rival have been shown.</summary>
    public bool AiConfirm { get; private set; }
    /// <summary>The index of the rival's hero that was shown last.</summary>
    public int AiIndex { get; private set; } = -1;

    private static List<PVPRoleId> RivalTeam => Profile.pvpHelper.brainTeamIds;

    private void PickRival()
    {
        var pvp = Profile.pvpHelper;
        pvp.brainTeamIds = pvp.GetRandomPlayer();
        pvpPlayer = pvp.PvpPlayerUser!;
        var division = (Division)pvpPlayer.division;
        foreach (var icon in (Image[])[Img_Ai, img_found]) ImageUtil.SetSprite(icon, pvpPlayer.icon ?? "");
        foreach (var badge in (Image[])[Img_AiDiv, img_foundDiv]) ImageUtil.SetSprite(badge, Profile.GetDivisionSprite(division));
        txt_AiName.text = txt_found.text = pvpPlayer.nickname ?? "";
        txt_AiDiv.text = txt_foundDiv.text = Profile.GetDivisionTxt(division, isLoading: false);
        // Against beginners the rival has only two heroes.
        for (var i = 0; i < Icon_Ai.Length; i++) Icon_Ai[i].Object.SetActive(i < RivalTeam.Count);
        found.Show();
        SoundManager.Play("ranked.found");
    }

    private void CheckAIChoose()
    {
        Icon_Ai[0].obj_select.Show();
        for (var i = 0; i < RivalTeam.Count; i++) CallLater(nameof(ChooseAi), i + FirstRevealSeconds + Dice.Int(2, 7));
    }

    /// <summary>Shows the rival's next hero. The calls come at random moments, but the order is fixed.</summary>
    private void ChooseAi()
    {
        AiIndex++;
        Icon_Ai[AiIndex].FlipToHero(RivalTeam[AiIndex], pvpPlayer.roleInfo![AiIndex].quality);
        seam.Light = 1;
        Tween.Value(() => seam.Light, light => seam.Light = light, 0, SeamFadeSeconds, seam);
        if (AiIndex + 1 < RivalTeam.Count)
        {
            Icon_Ai[AiIndex + 1].obj_select.Show();
            return;
        }
        AiConfirm = true;
        if (roleConfirm) StartRoutine(StartGame());
    }
}
