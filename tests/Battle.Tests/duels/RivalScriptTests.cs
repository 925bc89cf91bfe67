using System.Xml.Linq;

namespace Game.Tests;

/// <summary>The combos of computer rivals: with one that can't be played, the rival would stand still.</summary>
public sealed class RivalScriptTests
{
    private const int MaxSkills = 3;

    [Fact]
    public void Every_hero_has_playable_combos_at_every_level()
    {
        var heroes = XDocument.Load(Path.Combine(Folders.FindContent(), "ConfigData/EvenTrick.xml")).Descendants("Player").ToArray();
        Assert.Equal(Enum.GetValues<RolesId>().Length, heroes.Length);
        foreach (var hero in heroes)
        {
            foreach (var level in LevelConfig.Defaults)
            {
                for (var typeIndex = 0; typeIndex <= LevelConfig.Letter2Number(level.maxType); typeIndex++)
                {
                    var letter = LevelConfig.Number2Letter(typeIndex);
                    var comboElements = hero.Elements("EvenTrick").Where(combo => (string?)combo.Attribute("Level") == $"{level.level}"
                        && (string?)combo.Attribute("type") == letter).ToArray();
                    // The first three attributes are the combo's id, level and type.
                    var pressTexts = Array.ConvertAll(comboElements,
                        static combo => combo.Attributes().Skip(3).Select(static press => press.Value).ToArray());
                    Assert.All(pressTexts.SelectMany(static presses => presses),
                        static press => Assert.Equal(press, new ButtonParam(press).ToString()));
                    var combos = Array.ConvertAll(pressTexts, static presses => Array.ConvertAll(presses, static press => new ButtonParam(press)));
                    var description = $"{hero.Attribute("name")?.Value} {level.level} {letter}";
                    Assert.True(combos.Length > 0, $"{description} knows nothing");
                    Assert.All(combos, combo => Assert.True(combo[0].buttonType != ButtonType.Move
                        && combo[^1].buttonType != ButtonType.Move, $"{description} walks first or last"));
                    var skills = combos.SelectMany(static combo => combo)
                        .Where(static press => press.buttonType == ButtonType.Skill).Select(static press => press.skillIndex);
                    Assert.True(skills.Distinct().Count() <= MaxSkills, $"{description} needs too many skills");
                }
            }
        }
    }

    [Fact]
    public void A_rival_who_jumps_hits_the_player_on_the_ground_several_times()
    {
        const int jumpComboId = 322;
        using var duel = new Duel(HeroId.Dawn, HeroId.Tide, PVPBrainLevel.专业, 1);
        duel.User.pvpBrain!.Enabled = false;
        var brain = duel.Rival.pvpBrain!;
        brain.isEditor = true;
        brain.eventTricks.id = jumpComboId;
        brain.ReadXML();
        brain.Play(PVPBrainLevel.专业);
        HashSet<int> airHits = [];
        duel.User.Listen<PlayerHpChange>(PlayerHpChange.EVENT_TAG, _ =>
        {
            if (duel.Rival.StateType == PlayerStateType.JumpAttack) airHits.Add(duel.Rival.jumpAttackI);
        });
        duel.FightFor(20);
        Assert.Superset(new HashSet<int> { 0, 1 }, airHits);
    }

    [Fact]
    public void A_combo_edited_by_hand_is_saved_under_its_id()
    {
        using var stage = new HeroStage("tide");
        using var folder = new ContentFolder(("ConfigData/EvenTrick.xml",
            "<Book><Player name=''><EvenTrick id='2' /><EvenTrick id='9' /></Player></Book>"));
        var brain = stage.Hero.Object.Add<PVPBrain>();
        Content.Folder = folder.Path;
        foreach (var id in (int[])[12, 9, 1, 5])
        {
            brain.eventTricks = new EventTricks
            {
                id = id, level = PVPBrainLevel.大师, typeStr = "b", btnParams = [new("0_5_900"), new("2_1_10_50_900")],
            };
            brain.WriteXML();
        }
        var combos = XElement.Load(Path.Combine(folder.Path, "ConfigData/EvenTrick.xml")).Descendants("EvenTrick");
        Assert.Equal(["1", "2", "5", "9", "12"], combos.Select(static combo => combo.Attribute("id")!.Value));

        brain.eventTricks = new EventTricks { id = 9 };
        brain.ReadXML();
        Assert.Equal((PVPBrainLevel.大师, "B"), (brain.eventTricks.level, brain.eventTricks.typeStr));
        Assert.Equal(["0_5_900", "2_1_10_50_900"], brain.eventTricks.btnParams.Select(static press => press.ToString()));
    }
}
