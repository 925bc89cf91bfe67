namespace Game.Screens;

/// <summary>What a talk in the laboratory is about.</summary>
public enum DialogEnum { 废话 = 0, 因子对话 = 1, 宓罗斯之星 = 2 }

/// <summary>One line of a talk in the laboratory, or the pattern for many.</summary>
public sealed class DialogContent
{
    public DialogEnum Id;
    public string content = "";
    public int index;

    public DialogContent() { }

    public DialogContent(DialogEnum Id, string content, int index) => (this.Id, this.content, this.index) = (Id, content, index);
}
