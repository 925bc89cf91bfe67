using System.Globalization;
using System.Numerics;
using Engine.Desktop;
using Fights;

namespace Preview;

/// <summary>
/// Draws heroes in the middle of a skill, as the battle plays it on a few monsters, in one contact sheet. Each line of the input file names the
/// hero's template, the skill from 1 to 4 (0 for the combo, 5 for the finisher, 6 for the burst, 7 for the beam), and the second.
/// </summary>
internal sealed class HeroPicture
{
    private const int Columns = 4;
    private const int Width = 480;
    private const int Height = 300;
    private const float MonsterHealth = 100;

    private readonly GameControl battle;
    private readonly GameWindow window;
    private readonly Transform cameraTransform;
    private readonly List<Enemy> monsters = [];

    private HeroPicture(GameWindow window)
    {
        this.window = window;
        window.Resize(Width, Height);
        UDataSupport.Instance = new UDataSupportImpl();
        Content.Template("Objects/Profile")!.Copy().Get<DataManager>()!.SetLoadData();
        DataManager.Instance.CheckRoles();
        UDataSupport.Instance.UpgradeItemLevel((int)ItemIdEnum.角色等级, 1);
        new SceneObject("goals").Add<LevelGoalManager>();
        ResourcePool.InitDic();
        var floor = new SceneObject("floor") { Layer = ConstData.GroundLayer };
        floor.Transform.Position = new Vector3(0, -0.5f, 0);
        floor.Add<ContactBox>().size = new Vector3(20, 1, 400);
        var battleObject = Content.Template("Objects/Battle")!.Copy();
        battleObject.Show();
        battle = battleObject.Get<GameControl>()!;
        battle.showCome = true;
        battle.StopAttackPlayer = true;
        battle.CurGameState = GameState.Runing;
        var camera = new SceneObject("Main Camera") { Tag = "MainCamera" };
        camera.Add<Camera>().fieldOfView = 34;
        cameraTransform = camera.Transform;
        DrawWorld.Atmosphere = Atmosphere.Studio;
    }

    public static Screenshot Take(string file, GameWindow window)
    {
        var lines = File.ReadAllLines(file).Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(static words => words.Length == 3).ToArray();
        var heroPicture = new HeroPicture(window);
        var rowCount = (lines.Length + Columns - 1) / Columns;
        var columnCount = Math.Min(lines.Length, Columns);
        var sheet = new PictureSheet(columnCount * Width, rowCount * Height);
        for (var i = 0; i < lines.Length; i++)
        {
            var template = lines[i][0];
            var move = int.Parse(lines[i][1], CultureInfo.InvariantCulture);
            var seconds = float.Parse(lines[i][2], CultureInfo.InvariantCulture);
            int row = i / Columns, column = i % Columns;
            sheet.Add(heroPicture.Play(template, move, seconds), column * Width, row * Height);
        }
        return sheet.Combined;
    }

    private Screenshot Play(string template, int move, float seconds)
    {
        battle.InitPlayer(battle.playerNames.First(row => row.prefabName == template).itemId);
        var hero = battle.curPlayer!;
        hero.Transform.Position = new Vector3(0, 0.05f, 0);
        hero.InitLevels([1, 1, 1, 1], 1, 1);
        hero.Object.Show();
        StepUntil(() => hero.StateType == PlayerStateType.Move && hero.IsGround);
        hero.ChangeRotation(true);
        hero.Transform.Position = new Vector3(0, 0.05f, 0);
        foreach (var oldMonster in monsters) oldMonster.Object.Destroy();
        monsters.Clear();
        SpawnMonster("Drevon", 1.5f);
        SpawnMonster("Quarnoid", 2.6f);
        SpawnMonster("Drevon", 3.8f);
        StepWorld(5);
        StartMove(hero, move);
        StepWorld(Math.Max(1, (int)MathF.Round(seconds / Time.FrameStep)));
        cameraTransform.Position = new Vector3(6.2f, 1.35f, hero.Transform.Position.Z + 1.2f);
        cameraTransform.Rotation = EulerAngles.RotationToward(new Vector3(-1, 0.02f, 0), Vector3.UnitY);
        World.Step();
        window.DrawComplete();
        var picture = window.Capture();
        foreach (var monster in monsters) monster.curHp = MonsterHealth;
        StepWorld(60);
        return picture;
    }

    private void StartMove(Player hero, int move)
    {
        switch (move)
        {
            case 0:
                hero.CurAttack = hero.attacks.Length - 2;
                hero.curAtkTime = 1;
                hero.SetAttack();
                break;
            case 5:
                battle.KOEnemy = monsters[0];
                hero.curSkillIForKO = 0;
                hero.SetAnimation(PlayerStateType.SkillForKO);
                break;
            case 6:
                hero.gasEffect?.Show();
                hero.SetAnimation(PlayerStateType.ExplosiveGas);
                break;
            case 7:
                hero.SetSkillForLaserKO();
                break;
            default:
                hero.SetSkill(move - 1);
                break;
        }
    }

    private void SpawnMonster(string monsterTemplate, float z)
        => monsters.Add(Monsters.Spawn(monsterTemplate, new Vector3(0, 0.02f, z), battle.curPlayer, static config => config.hpAdd = MonsterHealth));

    private static void StepWorld(int count)
    {
        for (; count > 0; count--) World.Step();
    }

    private static void StepUntil(Func<bool> condition)
    {
        for (var stepsLeft = 300; stepsLeft > 0 && !condition(); stepsLeft--) World.Step();
    }
}
