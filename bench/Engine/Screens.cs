using System.Numerics;
using System.Text;
using Engine;

namespace Bench;

/// <summary>A full screen: a list of rows with pictures, texts in both scripts and buttons, 300 objects in all.</summary>
public static class Screens
{
    private const int RowCount = 43;

    public static double MeasureCreation()
    {
        var (template, canvas) = CreateTemplate();
        return Measure.Time(20, () =>
        {
            template.Copy(canvas).Destroy();
            World.Step();
        });
    }

    public static double MeasureFrame()
    {
        OpenScreen();
        return Measure.Time(100, StepAndPrepare);
    }

    public static double BytesPerFrame()
    {
        OpenScreen();
        var bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 300; i++) StepAndPrepare();
        return (GC.GetAllocatedBytesForCurrentThread() - bytesBefore) / 300d;
    }

    /// <summary>One step with a moving mouse, and the preparation of a picture.</summary>
    private static void StepAndPrepare()
    {
        Input.FeedMouse(new Vector2(300 + Time.Frame % 100, 300));
        World.Step();
        UISystem.PrepareFrame();
    }

    private static void OpenScreen()
    {
        var (template, canvas) = CreateTemplate();
        template.Copy(canvas);
        for (var i = 0; i < 200; i++) StepAndPrepare();
    }

    private static (SceneObject Template, Transform Canvas) CreateTemplate()
    {
        Battle.ResetWorld();
        var text = new StringBuilder("""
            <ScrollView width="900" height="600"><With><Image sprite="panel" /></With>
              <VerticalLayout name="content" anchor="top wide" spacing="8" stretch="true"><With><SizeFitter fitWidth="false" /></With>
            """);
        for (var i = 0; i < RowCount; i++)
        {
            text.Append($"""
                <Image sprite="row" height="64">
                  <Image sprite="cell_{i % 6}" anchor="left" width="56" height="56" /><Text text="光之巨人 {i}" anchor="left" x="80" />
                  <Object anchor="right" x="-150"><Text name="price" text="{i}00" font="Saira" weight="700" /></Object>
                  <Button anchor="right" width="120" height="48"><With><Image sprite="button_gold" /></With><Text text="Upgrade" /></Button>
                </Image>
                """);
        }
        File.WriteAllText(Path.Combine(Battle.ContentFolder, "List.xml"), text.Append("</VerticalLayout></ScrollView>").ToString());
        var template = Content.Template("List") ?? throw new FileNotFoundException("List");
        return (template, Canvas.Create("Screens").Transform);
    }
}
