using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "touch 10.2 look 47.5 0.7 2.5 go 1.6 stay 1.4 back 1.2": actions triggered when the hero passes. With "press Open", "press Close" or "press
/// Attack", the player must confirm. The actions are "look POSITION", "hint STEP", "try HERO", "belt", "show NAME POSITION", "hide NAME POSITION" and
/// "open NAME POSITION", the last three any number of times; "slide OFFSET in 5" moves the previous object by that offset.
/// </summary>
internal static class TouchText
{
    private const string LiftTemplate = "Lift";
    private const float LiftSpeed = 1.3f;
    /// <summary>A lift is as flat as a mat on the ground.</summary>
    private const float LiftThickness = 0.06f;

    private static readonly Vector3 Size = new(3, 4, 0.5f);

    public static OrganData Read(WordReader words, Road road)
    {
        var z = words.NextNumber();
        var position = new Vector3(0, road.HeightAt(z) + Size.Y / 2, z);
        var zoneSize = Size with { Z = words.NumberAfter("long", Size.Z) };
        var organ = new OrganData { selfData = LevelText.TransformAt(position, zoneSize), cycleBG = words.Has("belt") };
        if (words.TextAfter("press") is { } openType) organ.openType = words.ToEnum<OpenType>(openType);
        if (words.TextAfter("hint") is { } guideStep) organ.guide = new TriggerGuideData { guideStep = words.ToEnum<GuideSteps>(guideStep) };
        if (words.Has("try")) organ.triggerTry = new TriggerTryData { rolesId = (int)words.NumberAfter("try", 0) };
        if (words.Has("look"))
        {
            organ.cameraLook = new SetCameraLookData
            {
                selfData = LevelText.TransformAt(words.PositionAfter("look") - position),
                goTm = words.NumberAfter("go", 1),
                stayTm = words.NumberAfter("stay", 1),
                backTm = words.NumberAfter("back", 1),
                delayTm = words.NumberAfter("after", 0),
            };
        }
        organ.doAnimators = [.. words.NamedPositionsAfter("open").Select(target => LevelText.PrefabAt(target.Name, target.Position - position))];
        organ.setActives =
        [
            .. words.NamedPositionsAfter("show").Select(target => CreateSwitch(words, target, position, isInitiallyShown: false)),
            .. words.NamedPositionsAfter("hide").Select(target => CreateSwitch(words, target, position, isInitiallyShown: true)),
        ];
        return organ;
    }

    private static OrganSetActiveData CreateSwitch(
        WordReader words, (string Name, Vector3 Position, int NextIndex) target, Vector3 zonePosition, bool isInitiallyShown)
    {
        var prefab = LevelText.PrefabAt(target.Name, target.Position - zonePosition);
        var data = new OrganSetActiveData { prefabInfo = prefab, isShow = isInitiallyShown };
        if (words.PositionIfWordAt("slide", target.NextIndex) is not { } offset) return data;
        data.doMove = new DoMoveData
        {
            addLocalMoveV3 = offset, time = words.NumberAfter("in", 1), ease = Ease.Linear, isOverHide = !words.Has("stays"),
        };
        return data;
    }

    /// <summary>"rain StoneFall 23 34 every 3": objects repeatedly fall on the hero between two positions.</summary>
    public static IEnumerable<OrganData> ReadRain(WordReader words, Road road)
    {
        var name = words.Next();
        var (from, to) = (words.NextNumber(), words.NextNumber());
        var interval = words.NumberAfter("every", 4);
        var trap = new OrganWithWarningData { prefabInfo = LevelText.PrefabAt(name, Vector3.Zero) };
        var start = new SwitchDoorData { open = true, showCD = interval, organWithWarning = trap };
        return [CreateTrigger(from, start), CreateTrigger(to, new SwitchDoorData())];

        OrganData CreateTrigger(float z, SwitchDoorData door)
            => new() { selfData = LevelText.TransformAt(new Vector3(0, road.HeightAt(z) + Size.Y / 2, z), Size), switchDoors = [door] };
    }

    /// <summary>"lift 22 3": takes the hero up by this height, and stays there.</summary>
    public static OrganData ReadLift(WordReader words, Road road)
    {
        var (z, topY) = (words.NextNumber(), words.NextNumber());
        var groundY = road.HeightAt(z);
        var position = new Vector3(0, groundY + Size.Y / 2, z);
        var liftPosition = new Vector3(0, groundY + LiftThickness, z) - position;
        return new OrganData
        {
            selfData = LevelText.TransformAt(position, Size),
            moves =
            [
                new OrganMoveData
                {
                    prefabInfo = LevelText.PrefabAt(LiftTemplate, liftPosition), goalPos = liftPosition with { Y = topY - position.Y },
                    moveTm = (topY - groundY) / LiftSpeed, delayTm = 0.4f, playerMove = true,
                    doors = [LevelText.TransformAt(new Vector3(0, 1.5f, -1)), LevelText.TransformAt(new Vector3(0, 1.5f, 1))],
                },
            ],
        };
    }
}
