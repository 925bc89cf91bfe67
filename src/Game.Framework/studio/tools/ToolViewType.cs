namespace Dravo.Tool;

/// <summary>The pages of the developer's tools.</summary>
public enum ToolViewType { TOOL, LOG, TIME_SCALE, FPS }
