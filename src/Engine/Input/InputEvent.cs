using System.Numerics;

namespace Engine;

internal enum InputKind { Mouse, Wheel, Press, Release, Repeat, Text }

/// <summary>One thing that the player did. The place is the mouse's, or how far the wheel turned.</summary>
internal readonly record struct InputEvent(InputKind Kind, Key Key = Key.None, Vector2 Place = default, string Text = "");
