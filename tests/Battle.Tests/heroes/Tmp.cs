namespace Game.Tests;
public sealed class TmpTests(ITestOutputHelper output)
{
    [Theory]
    [MemberData(nameof(HeroStage.Heroes), MemberType = typeof(HeroStage))]
    public void Launch(string hero)
    {
        using var stage = new HeroStage(hero);
        var he = stage.Hero;
        var monster = stage.Send("Drevon", he.Transform.Position.Z + 1.5f);
        monster.HP = monster.curHp = 1e6f;
        stage.Battle.StopAttackPlayer = true;
        stage.Run(20);
        var text = "";
        for (var i = 0; i < 4; i++)
        {
            he.SetSkill(i);
            float top = 0, far = 0; var air = 0;
            stage.Run(1);
            for (var s = 0; s < 130; s++) { stage.Run(1); top = Math.Max(top, monster.Transform.Position.Y); far = monster.Transform.Position.Z - he.Transform.Position.Z; if (monster.Transform.Position.Y > 2.4f) air++; }
            text += $" {top:0.0}({far:0.0};{air * 0.033f:0.0}s)";
            for (var s = 0; s < 200 && !(monster.curStateType is not (Enemy.StateType.Floating or Enemy.StateType.WakeUp or Enemy.StateType.Hurt or Enemy.StateType.Dizziness) && he.StateType == PlayerStateType.Move); s++) stage.Run(1);
            he.Transform.Position = new System.Numerics.Vector3(0, 0.05f, 0); monster.Transform.Position = new System.Numerics.Vector3(0, 0.05f, 1.5f); he.ChangeRotation(true);
            stage.Run(3);
        }
        output.WriteLine(hero + text);
    }
}
