using System.Numerics;

namespace LevelMaker;

/// <summary>
/// "touch 10.2 look 47.5 0.7 2.5 go 1.6 stay 1.4 back 1.2": actions triggered when the hero passes. With "press Open", "press Close" or "press
/// Attack", the player must confirm. The actions are "look PLACE", "hint STEP", "try HERO", "belt", "show NAME PLACE", "hide NAME PLACE" and "open
/// NAME PLACE", the last three any number of times; "slide PLACE in 5" moves the previous object by that offset.
/// </summary>
internal static class TouchText
{
    private const string Lift = "Lift";
    private const float LiftSpeed = 1.3f;
    /// <summary>A lift is as flat as a mat on the ground.</summary>
    private const float LiftThick = 0.06f;

    private static readonly Vector3 Size = new(3, 4, 0.5f);

    public static OrganData Read(WordReader words, Road road)
    {
        var along = words.Number();
        var at = new Vector3(0, road.HeightAt(along) + Size.Y / 2, along);
        var organ = new OrganData { selfData = LevelText.At(at, Size with { Z = words.After("long", Size.Z) }), cycleBG = words.Has("belt") };
        if (words.TextAfter("press") is { } kind) organ.openType = words.ToName<OpenType>(kind);
        if (words.TextAfter("hint") is { } hint) organ.guide = new TriggerGuideData { guideStep = words.ToName<GuideSteps>(hint) };
        if (words.Has("try")) organ.triggerTry = new TriggerTryData { rolesId = (int)words.After("try", 0) };
        if (words.Has("look"))
        {
            organ.cameraLook = new SetCameraLookData
            {
                selfData = LevelText.At(words.PlaceAfter("look") - at),
                goTm = words.After("go", 1), stayTm = words.After("stay", 1), backTm = words.After("back", 1), delayTm = words.After("after", 0),
            };
        }
        organ.doAnimators = [.. words.PlacesAfter("open").Select(door => LevelText.Part(door.Name, door.Place - at))];
        organ.setActives =
        [
            .. words.PlacesAfter("show").Select(thing => Shown(words, thing, at, isShown: false)),
            .. words.PlacesAfter("hide").Select(thing => Shown(words, thing, at, isShown: true)),
        ];
        return organ;
    }

    private static OrganSetActiveData Shown(WordReader words, (string Name, Vector3 Place, int Next) thing, Vector3 at, bool isShown)
    {
        var data = new OrganSetActiveData { prefabInfo = LevelText.Part(thing.Name, thing.Place - at), isShow = isShown };
        if (words.PlaceIf("slide", thing.Next) is not { } way) return data;
        data.doMove = new DoMoveData { addLocalMoveV3 = way, time = words.After("in", 1), ease = Ease.Linear, isOverHide = !words.Has("stays") };
        return data;
    }

    /// <summary>"rain StoneFall 23 34 every 3": objects repeatedly fall on the hero between two positions.</summary>
    public static IEnumerable<OrganData> ReadRain(WordReader words, Road road)
    {
        var name = words.Next();
        var (from, to) = (words.Number(), words.Number());
        var every = words.After("every", 4);
        var trap = new OrganWithWarningData { prefabInfo = LevelText.Part(name, Vector3.Zero) };
        return [Door(from, new SwitchDoorData { open = true, showCD = every, organWithWarning = trap }), Door(to, new SwitchDoorData())];

        OrganData Door(float along, SwitchDoorData door)
            => new() { selfData = LevelText.At(new Vector3(0, road.HeightAt(along) + Size.Y / 2, along), Size), switchDoors = [door] };
    }

    /// <summary>"lift 22 3": takes the hero up by this height, and stays there.</summary>
    public static OrganData ReadLift(WordReader words, Road road)
    {
        var (along, up) = (words.Number(), words.Number());
        var foot = road.HeightAt(along);
        var at = new Vector3(0, foot + Size.Y / 2, along);
        var rest = new Vector3(0, foot + LiftThick, along) - at;
        return new OrganData
        {
            selfData = LevelText.At(at, Size),
            moves =
            [
                new OrganMoveData
                {
                    prefabInfo = LevelText.Part(Lift, rest), goalPos = rest with { Y = up - at.Y },
                    moveTm = (up - foot) / LiftSpeed, delayTm = 0.4f, playerMove = true,
                    doors = [LevelText.At(new Vector3(0, 1.5f, -1)), LevelText.At(new Vector3(0, 1.5f, 1))],
                },
            ],
        };
    }
}
