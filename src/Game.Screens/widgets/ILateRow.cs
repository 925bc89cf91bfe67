namespace Game.Screens;

/// <summary>A row of a list that may be long. It knows at once what it stands for, but shows it only when somebody can see it.</summary>
public interface ILateRow
{
    void Draw();
}
