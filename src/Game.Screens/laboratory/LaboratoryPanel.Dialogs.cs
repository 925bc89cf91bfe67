using System.Numerics;

namespace Game.Screens;

/// <summary>What the heroes report from their trials.</summary>
public sealed partial class LaboratoryPanel
{
    private const string HeroColorTag = "<color=#18C9ECFF>";
    private const string RewardColorTag = "<color=#59ff32>";
    private const int MaxFactors = 4;

    public DialogItem dialogItem;
    /// <summary>Seconds between two lines.</summary>
    public int refreshTime = 20;

    /// <summary>Adds a line that was saved, or else a new one.</summary>
    public void RefreshDialog(int index, bool isSaved, int curDialogIndex)
    {
        var trial = trialItems[index];
        var text = isSaved ? TrialItem.CheckDialog(trial.trialDialog)[curDialogIndex].content
            : GetDialogContent(trial.Trial.Draw(), trial.useRole, trial.Trial.HeroType, index);
        AddLine(index, text, !isSaved);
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
    public string GetDialogContent(List<RewardAttr> rewards, int heroId, int heroClass, int trialIndex)
    {
        var hero = $"{HeroColorTag}{Language.Of(Store.GetItemName(heroId))}</color>";
        var candidates = plans.listString.Where(static line => line.Id != DialogEnum.宓罗斯之星).ToList();
        DialogContent[] shardLines = [.. plans.listString.Where(static line => line.Id == DialogEnum.宓罗斯之星)];
        var shards = rewards.Find(static reward => reward.itemId == (int)ItemIdEnum.宓罗斯之星碎片);
        if (shards != null && shardLines.Length > 0 && !CheckSuiPian(trialIndex)) candidates.Add(shardLines[Dice.Int(0, shardLines.Length)]);

        var pickedLine = candidates[Dice.Int(0, candidates.Count)];
        var text = pickedLine.Id switch
        {
            DialogEnum.因子对话 => Language.Of(pickedLine.content, hero, RewardColorTag + Dice.Int(1, MaxFactors + 1),
                Language.Of(Store.GetItemName((int)ItemIdEnum.力量因子 + heroClass - 1)) + "</color>"),
            DialogEnum.宓罗斯之星 => Language.Of(pickedLine.content, hero, $"{RewardColorTag}{Language.Of("{0}个宓罗斯之星碎片", shards!.num)} </color>"),
            _ => Language.Of(pickedLine.content, hero),
        };
        // Both characters are separators in the saved lines.
        text = text.Replace('_', ' ').Replace(';', ',');
        trialItems[trialIndex].trialDialog += $"{(int)pickedLine.Id}_{text}_{pickedLine.index};";
        return text;
    }

    /// <summary>For testing: adds a line to the second trial.</summary>
    public void Test() => RefreshDialog(1, isSaved: false, curDialogIndex: -1);

    public bool CheckSuiPian(int trialIndex)
        => TrialItem.CheckDialog(trialItems[trialIndex].trialDialog).Exists(static line => line.Id == DialogEnum.宓罗斯之星);
}
