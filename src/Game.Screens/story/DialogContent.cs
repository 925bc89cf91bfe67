namespace Game;

/// <summary>What a talk in the laboratory is about.</summary>
public enum DialogEnum { 废话 = 0, 因子对话 = 1, 宓罗斯之星 = 2 }

/// <summary>One line of a talk in the laboratory.</summary>
public sealed class DialogContent(DialogEnum Id, string content, int index)
{
    public DialogEnum Id = Id;
    public string content = content;
    public int index = index;
}
