using System.Numerics;

namespace Game.Screens;

/// <summary>What the heroes report from their trials.</summary>
public sealed partial class LaboratoryPanel
{
    private const string HeroColourTag = "<color=#18C9ECFF>";
    private const string RewardColourTag = "<color=#59ff32>";
    private const int MostFactors = 4;

    public DialogItem dialogItem;
    /// <summary>Seconds between two lines.</summary>
    public int refreshTime = 20;

    /// <summary>Adds a line that was saved, or else a new one.</summary>
    public void RefreshDialog(int index, bool isCreat, int curDialogIndex)
    {
        var trial = trialItems[index];
        var text = isCreat ? TrialItem.CheckDialog(trial.trialDialog)[curDialogIndex].content
            : GetDialogContent(trial.Trial.Draw(), trial.useRole, trial.Trial.HeroType, index);
        AddLine(index, text, !isCreat);
    }

    public void AddLine(int index, string text, bool isNew)
    {
        var list = trialItems[index].lines;
        var line = dialogItem.Object.Copy(list.trans);
        line.Show();
        line.Get<DialogItem>()!.txt_Content.text = text;
        list.Get<ScrollView>()!.VerticalPosition = 0;
        if (!isNew) return;
        var row = line.Transform.Child(0);
        row.LocalPosition = new Vector3(-60, 0, 0);
        Tween.LocalPosition(row, Vector3.Zero, 0.25f).Eased(Ease.OutCubic).Unscaled();
        SoundManager.Play("lab.line");
    }

    /// <summary>Star shards are mentioned at most once per trial, and only if some were drawn.</summary>
    public string GetDialogContent(List<RewardAttr> rewards, int useRole, int roleType, int curIndex)
    {
        var hero = $"{HeroColourTag}{Language.Of(Store.GetItemName(useRole))}</color>";
        var candidates = plans.listString.Where(static line => line.Id != DialogEnum.宓罗斯之星).ToList();
        DialogContent[] ofShards = [.. plans.listString.Where(static line => line.Id == DialogEnum.宓罗斯之星)];
        var shards = rewards.Find(static reward => reward.itemId == (int)ItemIdEnum.宓罗斯之星碎片);
        if (shards != null && ofShards.Length > 0 && !CheckSuiPian(curIndex)) candidates.Add(ofShards[Dice.Int(0, ofShards.Length)]);

        var picked = candidates[Dice.Int(0, candidates.Count)];
        var text = picked.Id switch
        {
            DialogEnum.因子对话 => Language.Of(picked.content, hero, RewardColourTag + Dice.Int(1, MostFactors + 1),
                Language.Of(Store.GetItemName((int)ItemIdEnum.力量因子 + roleType - 1)) + "</color>"),
            DialogEnum.宓罗斯之星 => Language.Of(picked.content, hero, $"{RewardColourTag}{Language.Of("{0}个宓罗斯之星碎片", shards!.num)} </color>"),
            _ => Language.Of(picked.content, hero),
        };
        // Both characters are separators in the saved lines.
        text = text.Replace('_', ' ').Replace(';', ',');
        trialItems[curIndex].trialDialog += $"{(int)picked.Id}_{text}_{picked.index};";
        return text;
    }

    /// <summary>For testing: adds a line to the second trial.</summary>
    public void Test() => RefreshDialog(1, false, -1);

    public bool CheckSuiPian(int curIndex)
        => TrialItem.CheckDialog(trialItems[curIndex].trialDialog).Exists(static line => line.Id == DialogEnum.宓罗斯之星);
}
