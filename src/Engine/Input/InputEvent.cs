using System.Numerics;

namespace Engine;

internal enum InputKind { Mouse, Wheel, Press, Release, Repeat, Text }

/// <summary>One input event. <c>Value</c> is the mouse position, or how far the wheel turned.</summary>
internal readonly record struct InputEvent(InputKind Kind, Key Key = Key.None, Vector2 Value = default, string Text = "");
