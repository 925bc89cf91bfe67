namespace Game.Screens;

/// <summary>The subject of a message in the laboratory.</summary>
public enum DialogEnum { 废话 = 0, 因子对话 = 1, 宓罗斯之星 = 2 }

/// <summary>A message in the laboratory, or the pattern for many.</summary>
public sealed class DialogContent
{
    public DialogEnum Id;
    public string content = "";
    public int index;

    public DialogContent() { }

    public DialogContent(DialogEnum Id, string content, int index)
    {
        this.Id = Id;
        this.content = content;
        this.index = index;
    }
}
