using static Game.Tests.GrowingHero;

namespace Game.Tests;

public sealed class CapsuleTests
{
    [Fact]
    public void Two_equipped_capsules_unlock_a_skill_and_can_be_upgraded()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 14;
        Store.UpgradeItemLevel(GeneItem, 15);
        foreach (var capsule in (int[])[1501, 1501, 1506]) Store.AddItemCount(capsule, 1);
        hero.Show();
        Screen.OnClickToGene();
        var gene = Screen.genePanel;
        gene.capsuleSlots[2].OnClickSlot();
        gene.OnClickGeneSkill();
        Assert.Equal(["基因达到2阶解锁", "未达成胶囊连协!"], hero.World.Tips);

        var power = hero.World.Profile.GetPower(Hero);
        Assert.True(Screen.obj_genePoint.ActiveSelf);
        Put(0, 1501);
        Put(1, 1506);
        Assert.False(Screen.obj_genePoint.ActiveSelf);
        Assert.True(hero.World.Profile.GetPower(Hero) > power);
        gene.OnClickGeneSkill();
        Assert.Equal((true, "越辣越勇", false), (gene.obj_skillInfo.ActiveSelf, gene.txt_skillName.text, gene.obj_choose[0].ActiveSelf));
        // It isn't the next hero's skill.
        Screen.OnClickNext();
        Assert.False(gene.obj_skillInfo.ActiveSelf);
        Screen.OnClickPre();

        var worn = gene.capsuleSlots[0].capsuleItem;
        gene.capsuleSlots[1].capsuleItem.OnClick();
        worn.OnClick();
        Assert.Equal((true, false, false),
            (worn.detailInfo!.Object.ActiveSelf, gene.capsuleSlots[1].capsuleItem.detailInfo!.Object.ActiveSelf, gene.obj_skillInfo.ActiveSelf));
        Screen.OnClose();
        Assert.Equal((false, true), (worn.detailInfo.Object.ActiveSelf, hero.World.IsOpen("LumaronUpgradePanel")));

        Store.AddItemCount(84, 10);
        Store.AddCoin(20000 - Store.CoinCount);
        worn.OnClick();
        worn.OnClickUp();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal((2, 0, 0), (worn.level, Store.GetItemCount(84), Store.CoinCount));
        Assert.True(worn.detailInfo.Object.ActiveSelf);
        Assert.False(hero.World.IsOpen("PushPanel"));

        // A level without a price must not be free.
        ConfigData.Instance.capsuleConfidData[1501][2].levelup = "";
        worn.OnClickUp();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal(2, worn.level);
        PushPanel.Instance.OnClose();

        worn.OnClickUnEquip();
        Assert.False(gene.capsuleSlots[0].capsuleItem.Object.ActiveSelf);
        Assert.Empty(hero.World.Errors);

        void Put(int slot, int capsule)
        {
            gene.capsuleSlots[slot].OnClickSlot();
            var rows = SelectCapsulePanel.Instance!.capsuleItemLst;
            Assert.Equal(capsule == 1501 ? 2 : 1, rows.Find(row => row.Object.ActiveSelf && row.capsuleId == capsule)!.index.Count);
            rows.Find(row => row.Object.ActiveSelf && row.capsuleId == capsule)!.OnClick();
            Assert.False(hero.World.IsOpen("SelectCapsulePanel"));
        }
    }

    [Fact]
    public void The_arrows_lead_from_one_capsule_skill_to_the_next()
    {
        using var hero = new GrowingHero();
        hero.World.Profile.savePassChapterI = 14;
        foreach (var (slot, capsule) in ((int[])[1501, 1506, 1503, 1513]).Index())
        {
            Store.AddItemCount(capsule, 1);
            hero.World.Profile.SetCapsuleEquiped(Hero, capsule, 0, slot);
        }
        hero.Show();
        Screen.OnClickToGene();
        var gene = Screen.genePanel;
        gene.OnClickGeneSkill();
        var first = gene.txt_skillName.text;
        gene.OnClickPre();
        Assert.NotEqual(first, gene.txt_skillName.text);
        gene.OnClickNext();
        Assert.Equal(first, gene.txt_skillName.text);
    }
}
