using System.Numerics;

namespace Engine.Tests;

public enum Element { None, Fire, Water }

/// <summary>A component with a field of every type.</summary>
[RequiresRect]
public class Panel : Component
{
    public int number = 7;
    public float half;
    public string title = "";
    public bool open;
    public Element element;
    public Color color;
    public Vector3 position;
    public int[] counts = [];
    public List<Vector2> points = [];
    public Attack attack = new();
    public List<Attack> attacks;
    public Widget? txt_title;
    public Widget[] star;
    public SceneObject? box;
    public Transform? spot;
    public Widget? byHand;
    public Widget? cell;
    public Sprite? sprite;
    public IAnswer? answer;

    public List<string> Calls { get; } = [];

    public void Close() => Calls.Add("close");
    public void Leave(int direction) => Calls.Add("leave " + direction);
    public void Call(string name) => Calls.Add("call " + name);
    public void Switch(bool isOn) => Calls.Add("switch " + isOn);
}

/// <summary>A subclass of <see cref="Panel"/> that a template can select.</summary>
[RequiresRect]
public sealed class LargePanel : Panel
{
    public int extra;
}

public sealed class Attack
{
    public float damage = 1;
    public Element kind;
    public Widget? mark;
    public Reach reach;
}

public struct Reach
{
    public float near;
    public float far;
}

public interface IAnswer;

[RequiresRect]
public sealed class Widget : Component, IAnswer
{
    public string text = "";
    public float size = 20;
    public ActionList onClick;
    public ActionList<bool> onSwitch;
}

public sealed class Needy : Component
{
    public Widget widget;
    public string word;
    public List<int> numbers;
}
