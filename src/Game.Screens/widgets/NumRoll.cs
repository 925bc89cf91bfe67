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
        RestartRoutine(nameof(RollNum));
    }

    private IEnumerator RollNum() => LerpRoutine.Count(Texts.ToInt(target!.text), targetNum, seconds: 1, value => target.text = Texts.Of(value));
}
