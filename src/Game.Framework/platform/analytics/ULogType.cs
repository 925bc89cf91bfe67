namespace Game.Framework;

/// <summary>The kinds of log records.</summary>
public enum ULogType { 死亡日志 = 1, 消费日志, 计费日志, 产出日志 = 5, 临时日志, 点击日志, 页面跳转日志, 界面展示日志 = 10 }
