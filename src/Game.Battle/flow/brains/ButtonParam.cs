using System.Globalization;

namespace Game.Battle;

public enum ButtonType
{
    Attack = 0, Jump = 1, Skill = 2, Move = 3,
}

/// <summary>One button press in a rival's combo. Its text form is a list of numbers, such as "2_1_10_50_900".</summary>
public sealed class ButtonParam
{
    public ButtonType buttonType;
    public int skillIndex;
    /// <summary>Delay in seconds, counted from the end of the previous press.</summary>
    public float startTime;
    /// <summary>For skills: when the button is released, counted like startTime.</summary>
    public float skillEndTime;
    /// <summary>Progress of the hero's animation (0 to 1) at which the press counts as finished.</summary>
    public float endAnimatorRate = 1;
    public bool isExecuted;

    public ButtonParam()
    {
    }

    public ButtonParam(string text)
    {
        var numbers = Array.ConvertAll(text.Split('_'), static word => int.Parse(word, CultureInfo.InvariantCulture));
        buttonType = (ButtonType)numbers[0];
        switch (buttonType)
        {
            case ButtonType.Attack or ButtonType.Jump:
                startTime = numbers[1] / 100f;
                endAnimatorRate = numbers[2] / 1000f;
                break;
            case ButtonType.Skill:
                skillIndex = numbers[1];
                startTime = numbers[2] / 100f;
                skillEndTime = numbers[3] / 100f;
                endAnimatorRate = numbers[4] / 1000f;
                break;
            case ButtonType.Move:
                startTime = numbers[1] / 100f;
                break;
        }
    }

    /// <summary>Returns the text form. Values are truncated to its precision.</summary>
    public override string ToString()
    {
        var start = (int)(startTime * 100);
        var end = (int)(skillEndTime * 100);
        var rate = (int)(endAnimatorRate * 1000);
        int[] numbers = buttonType switch
        {
            ButtonType.Attack or ButtonType.Jump => [(int)buttonType, start, rate],
            ButtonType.Skill => [(int)buttonType, skillIndex, start, end, rate],
            ButtonType.Move => [(int)buttonType, start],
            _ => [(int)buttonType],
        };
        return string.Join('_', numbers.Select(Texts.Of));
    }
}

/// <summary>A combo: a sequence of button presses.</summary>
public sealed class EventTricks
{
    public int id;
    public string typeStr = "A";
    public PVPBrainLevel level;
    public ButtonParam[] btnParams = [];
}
