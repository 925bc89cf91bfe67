namespace Game.Screens;

/// <summary>
/// Asks for the player's name: the first one, or a new one for a rename card. The account service must accept it before anything is saved.
/// </summary>
public sealed class CreatePvpNickName : Component
{
    private const int RenameCard = (int)ItemIdEnum.改名卡;

    public Image img_headIcon;
    public InputField input_nickName;
    public Text? txt_title;
    public Text? txt_btn;
    public SceneObject? obj_Close;
    public ChangeHeadIcon changeHeadIcon;

    public Action? callBack { get; private set; }
    /// <summary>Whether it was opened from the lobby, not from a screen of the arena.</summary>
    public bool isRolePanel { get; private set; }
    public bool isChange { get; private set; }
    /// <summary>False while the account service checks a name.</summary>
    public bool clickButton { get; private set; } = true;
    /// <summary>Whether the player can leave without a name; false for the first one.</summary>
    public bool clickReturn { get; private set; }
    public bool isCanBack { get; private set; } = true;

    private static DataManager Profile => DataManager.Instance;
    private static UDataSupport Store => UDataSupport.Instance;

    public void Show(Action? callBack, bool isRole, bool isChange)
    {
        if (txt_title != null) txt_title.text = isChange ? "修改账号" : "创建账号";
        if (txt_btn != null) txt_btn.text = isChange ? "修改" : "创建";
        obj_Close?.SetActive(isChange);
        clickReturn |= isChange;
        this.callBack = callBack;
        isRolePanel = isRole;
        this.isChange = isChange;
        // The first name is mandatory, so one is suggested.
        if (!isChange && input_nickName.Value == "") input_nickName.Value = Nickname.Suggest();
        Object.Show();
        ShowHeadIcon();
        // A suggested name can be taken with the space bar, which would replace it in a selected field.
        if (isChange) input_nickName.Focus();
    }

    public void OnClickToCreate()
    {
        if (!clickButton) return;
        // The player may have typed a space without seeing it.
        var name = input_nickName.Value.Trim();
        if (Nickname.FindError(name) is { } error)
        {
            Tip.Show(error);
            return;
        }
        clickButton = false;
        isCanBack = false;
        USDKUtils.UUser.UpdateNickName(name, "", (isAccepted, message) =>
        {
            DravoLog.Log(message);
            clickButton = true;
            if (isAccepted) SaveName(name);
            else Tip.Show("名字修改失败，可能存在非法字符！");
        });
    }

    public void OnClickToGoBack()
    {
        var canCancelRename = isRolePanel && isChange && isCanBack;
        if (!canCancelRename && !clickReturn) return;
        if (!isRolePanel)
        {
            GetInParents<UVisualPanel>(withHidden: true)?.OnClose();
            return;
        }
        clickButton = true;
        Object.Hide();
        SelectRolePanel.Instance!.RefreshPanel();
    }

    public void OnClickToChangeHeadIcon() => changeHeadIcon.Show(img_headIcon.Transform, () =>
    {
        ShowHeadIcon();
        PlayerDetailInfoPanel.ShowNewAvatar();
    });

    /// <summary>Saves the name that the service has accepted; the input may have changed since.</summary>
    private void SaveName(string name)
    {
        Tip.Show("修改昵称成功！", UPanelManager.SuccessSound);
        clickReturn = true;
        isCanBack = true;
        Object.Hide();
        Profile.PVPName = name;
        Profile.PVPRename = 1;
        if (!isRolePanel)
        {
            RankedScore.Current = RankedScore.InitialScore;
        }
        else if (isChange)
        {
            Store.UseItemCount(RenameCard, 1);
        }
        else
        {
            RankedScore.Current = 0;
            Profile.isChangeName = true;
        }
        if (!isChange) ResetRankedRecord();
        Profile.pvpHelper.SetPvpArchive();
        callBack?.Invoke();
        if (isRolePanel) OnClickToGoBack();
    }

    private static void ResetRankedRecord()
    {
        Profile.pvpHelper.CurDivision = 0;
        Profile.PVPSuccessTimes = 0;
        Profile.PVPTotalTimes = 0;
        Profile.pvpHelper.ContinuousSuccessTimes = 0;
    }

    private void ShowHeadIcon() => ImageUtil.SetSprite(img_headIcon, Profile.pvpPlayerIcon);
}
