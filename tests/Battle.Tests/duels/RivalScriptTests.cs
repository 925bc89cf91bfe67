using System.Xml.Linq;

namespace Game.Tests;

/// <summary>The combos that computer rivals have learnt: one that can't be played leaves him standing there.</summary>
public sealed class RivalScriptTests
{
    private const int MostSkills = 3;

    [Fact]
    public void Every_hero_knows_something_at_every_level_that_he_can_play()
    {
        var heroes = XDocument.Load(Path.Combine(Folders.FindContent(), "ConfigData/EvenTrick.xml")).Descendants("Player").ToArray();
        Assert.Equal(Enum.GetValues<RolesId>().Length, heroes.Length);
        foreach (var hero in heroes)
        {
            foreach (var level in LevelConfig.Usual)
            {
                for (var kind = 0; kind <= LevelConfig.Letter2Number(level.maxType); kind++)
                {
                    var letter = LevelConfig.Number2Letter(kind);
                    var known = hero.Elements("EvenTrick").Where(combo => (string?)combo.Attribute("Level") == $"{level.level}"
                        && (string?)combo.Attribute("type") == letter).ToArray();
                    Assert.All(known.SelectMany(static combo => combo.Attributes().Skip(3)),
                        static press => Assert.Equal(press.Value, new ButtonParam(press.Value).ToString()));
                    ButtonParam[][] presses =
                        [.. known.Select(static combo => combo.Attributes().Skip(3).Select(static press => new ButtonParam(press.Value)).ToArray())];
                    var who = $"{hero.Attribute("name")?.Value} {level.level} {letter}";
                    Assert.True(presses.Length > 0, $"{who} knows nothing");
                    Assert.All(presses, combo => Assert.True(combo[0].buttonType != ButtonType.Move
                        && combo[^1].buttonType != ButtonType.Move, $"{who} walks first or last"));
                    var skills = presses.SelectMany(static combo => combo)
                        .Where(static press => press.buttonType == ButtonType.Skill).Select(static press => press.skillIndex);
                    Assert.True(skills.Distinct().Count() <= MostSkills, $"{who} needs too many skills");
                }
            }
        }
    }
}
