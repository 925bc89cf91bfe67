namespace Game;

public static class CardGroupPanel { public static void Show(Action? callBack) => Unbuilt.Return("卡组", callBack); }
public static class ManualPanel { public static void Show(Action? callBack) => Unbuilt.Return("图鉴", callBack); }
public static class CardPolymerizationPanel { public static void Show(Action? callBack) => Unbuilt.Return("融合", callBack); }

public sealed class LaboratoryPanel
{
    public static LaboratoryPanel? Instance => null;
    public static void Show(Action? callBack) => Unbuilt.Return("实验室", callBack);
    public void OnClickGene() { }
}

public static class CardTopPanel { public static void Show() { } }
