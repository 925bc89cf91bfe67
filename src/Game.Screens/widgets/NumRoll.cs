using System.Collections;

namespace Game.Screens;

/// <summary>Counts the text on its object to a new number, in one second.</summary>
public sealed class NumRoll : Component
{
    public Text? target { get; private set; }
    public int targetNum { get; private set; }

    public void Show(int targetNum, bool fromZero)
    {
        target = Get<Text>()!;
        if (fromZero) target.text = "0";
        this.targetNum = targetNum;
        StopRoutine(nameof(RollNum));
        StartRoutine(nameof(RollNum));
    }

    private IEnumerator RollNum()
    {
        var start = Texts.ToInt(target!.text);
        var shown = start;
        for (var timer = 0f; shown != targetNum;)
        {
            timer += Time.Step;
            shown = (int)float.Lerp(start, targetNum, MathF.Min(timer, 1));
            if (timer >= 1) shown = targetNum;
            target.text = Texts.Of(shown);
            yield return null;
        }
        target.text = Texts.Of(targetNum);
    }
}
