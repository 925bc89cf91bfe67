using System.Text.Json.Nodes;

namespace Game.Screens;

/// <summary>Invitations: the player's own code, an input for a friend's code, and the rewards for friends who joined.</summary>
public sealed class InvationPanel : UPanelBase<InvationPanel>
{
    private const string CountKey = "MaxInvationCount";

    /// <summary>The reward for accepting an invitation.</summary>
    private static readonly RewardAttr[] WelcomeRewards = [new((int)ItemIdEnum.金币, 10000), new((int)ItemIdEnum.钻石, 20), new(126, 1)];

    public Text timeText;
    public Text InvateCodeText;
    public InputField invateCodeInput;
    public List<InvationItem> invationList = [];
    /// <summary>Covers the button while a friend's code waits for its answer.</summary>
    public SceneObject obj_wait;

    /// <summary>The number of friends who joined, masked in memory.</summary>
    public int invateCount { get; private set; } = MethodExtension.Encode(0);
    public string invateCode { get; private set; } = "";

    public static void Show() => Open().Init();

    public void Init() => RefreshPanel();

    public void RefreshPanel()
    {
        var serverData = ServerDataControl.instance!;
        timeText.text = Language.Label(Language.Of("活动时间"), $" {FormatDay(serverData.InvationStartTime)}-{FormatDay(serverData.InvationEndTime)}");
        RefreshInvationList();
        USDKUtils.UShare.getInviteInfo(reply =>
        {
            if (this.Exists()) RefreshInvateInfo(reply);
        });
    }

    /// <summary>Reads an answer like {"data":{"invite_code":..,"invite_num":..}}.</summary>
    public void RefreshInvateInfo(string reply)
    {
        DravoLog.Log("invateInfo " + reply);
        if (reply.Length == 0)
        {
            DravoLog.Error("获取邀请码失败");
        }
        else if (Json.Read(reply).Property("data") is JsonObject data)
        {
            if (data.Property("invite_code") is { } code)
            {
                invateCode = code.Text();
                InvateCodeText.text = invateCode;
            }
            if (data.Property("invite_num") is { } countNode)
            {
                var count = Math.Max(Texts.ToInt(countNode.Text()), 0);
                UPlayerUtils.Save(CountKey, count);
                invateCount = MethodExtension.Encode(count);
            }
        }
        else
        {
            return;
        }
        RefreshInvationList();
    }

    public void RefreshInvationList()
    {
        foreach (var row in invationList) row.Refresh();
    }

    /// <summary>Handles an answer like {"status":..}. The service makes sure that nobody is rewarded twice.</summary>
    public static void InvateResult(string reply)
    {
        if (reply.Length == 0) return;
        var status = Json.Read(reply).Property("status")?.Text();
        if (status != null && Texts.ToInt(status) == 1)
        {
            RewardPopUp.ShowOutsideBattle(Claims.Give(WelcomeRewards));
            Tip.Show("提交成功", UPanelManager.SuccessSound);
            return;
        }
        Tip.Show(status switch
        {
            null => "提交失败",
            "6003" => "您已被邀请过",
            "6002" => "不能填写自己的邀请码",
            _ => "无效的验证码",
        });
    }

    public void OnClickToCopyCode()
    {
        USDKUtils.UCommon.CopyMessageToClipboard(invateCode);
        Tip.Show("复制成功", UPanelManager.SuccessSound);
    }

    public void OnClickToCopyUrl()
    {
        USDKUtils.UCommon.CopyMessageToClipboard(ServerDataControl.instance!.GetShareUrl ?? "");
        PushPanel.Notify("下载链接已复制成功，您可以直接粘贴给您的小伙伴使用~");
    }

    /// <summary>One answer at a time: a second press must not send the code again.</summary>
    public void OnClickToSubmitCode()
    {
        if (obj_wait.ActiveSelf || invateCodeInput.Value.Trim() is not { Length: > 0 } code) return;
        obj_wait.Show();
        USDKUtils.UShare.submitShareResult(code, answer =>
        {
            if (this.Exists()) obj_wait.Hide();
            if (answer.Length == 0) Tip.Show("提交失败");
            InvateResult(answer);
        });
    }

    public override void OnClose() => HidePanelSelf(destroyOnHide: true);

    private static string FormatDay(DateTime date) => Language.Of("{0}月{1}日", date.ToString("MM"), date.ToString("dd"));
}
