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
        var genePanel = Screen.genePanel;
        genePanel.capsuleSlots[2].OnClickSlot();
        genePanel.OnClickGeneSkill();
        Assert.Equal(["基因达到2阶解锁", "未达成胶囊连协!"], hero.World.Tips);

        var power = hero.World.Profile.GetPower(Hero);
        Assert.True(Screen.obj_genePoint.ActiveSelf);
        EquipCapsule(0, 1501);
        EquipCapsule(1, 1506);
        Assert.False(Screen.obj_genePoint.ActiveSelf);
        Assert.True(hero.World.Profile.GetPower(Hero) > power);
        genePanel.OnClickGeneSkill();
        Assert.True(genePanel.obj_skillInfo.ActiveSelf);
        Assert.Equal("越辣越勇", genePanel.txt_skillName.text);
        Assert.False(genePanel.obj_choose[0].ActiveSelf);
        // It isn't the next hero's skill.
        Screen.OnClickNext();
        Assert.False(genePanel.obj_skillInfo.ActiveSelf);
        Screen.OnClickPre();

        var (equippedCapsule, otherCapsule) = (genePanel.capsuleSlots[0].capsuleItem, genePanel.capsuleSlots[1].capsuleItem);
        otherCapsule.OnClick();
        equippedCapsule.OnClick();
        Assert.True(equippedCapsule.detailInfo!.Object.ActiveSelf);
        Assert.False(otherCapsule.detailInfo!.Object.ActiveSelf);
        Assert.False(genePanel.obj_skillInfo.ActiveSelf);
        Screen.OnClose();
        Assert.Equal((false, true), (equippedCapsule.detailInfo.Object.ActiveSelf, hero.World.IsOpen("LumaronUpgradePanel")));

        Store.AddItemCount(Shard, 10);
        Store.AddCoin(20000 - Store.CoinCount);
        equippedCapsule.OnClick();
        equippedCapsule.OnClickUp();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal(2, equippedCapsule.level);
        Assert.Equal(0, Store.GetItemCount(Shard));
        Assert.Equal(0, Store.CoinCount);
        Assert.True(equippedCapsule.detailInfo.Object.ActiveSelf);
        Assert.False(hero.World.IsOpen("PushPanel"));

        // A level without a price must not be free.
        ConfigData.Instance.capsuleConfidData[1501][2].levelup = "";
        equippedCapsule.OnClickUp();
        PushPanel.Instance!.normalTips.OnClickToConfirm();
        Assert.Equal(2, equippedCapsule.level);
        PushPanel.Instance.OnClose();

        equippedCapsule.OnClickUnEquip();
        Assert.False(genePanel.capsuleSlots[0].capsuleItem.Object.ActiveSelf);
        Assert.Empty(hero.World.Errors);

        void EquipCapsule(int slot, int capsule)
        {
            genePanel.capsuleSlots[slot].OnClickSlot();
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
        var genePanel = Screen.genePanel;
        genePanel.OnClickGeneSkill();
        var firstSkillName = genePanel.txt_skillName.text;
        genePanel.OnClickPre();
        Assert.NotEqual(firstSkillName, genePanel.txt_skillName.text);
        genePanel.OnClickNext();
        Assert.Equal(firstSkillName, genePanel.txt_skillName.text);
    }
}
