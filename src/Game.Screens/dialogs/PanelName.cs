namespace Game.Screens;

/// <summary>The screen that opened a shared dialog; decides where closing the dialog leads.</summary>
public enum PanelName
{
    无 = 0, 扫荡界面 = 1, 扫荡成功界面 = 2, 体力不足界面 = 3, 提示界面 = 4, 黑名单界面 = 5,
}
