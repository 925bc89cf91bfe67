namespace Game.Screens;

/// <summary>The pages with which the welfare hub can open.</summary>
public enum FuLiType
{
    每日任务 = 0, 成就 = 1, 每日签到奖励 = 2, 七日登陆奖励 = 3, VIP特权 = 4, 每日特惠 = 5, 等级礼包 = 6, 成长礼包 = 7, 体力领取 = 8,
}
