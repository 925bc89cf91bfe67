namespace Game.Screens;

/// <summary>A row of a list that may be long. It gets its data at once, but is only drawn when it comes into sight.</summary>
public interface ILazyRow
{
    void Draw();
}
