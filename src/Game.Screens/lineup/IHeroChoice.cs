namespace Game.Screens;

/// <summary>A screen, or a part of one, that holds a list of heroes to choose from. Their faces find it above them.</summary>
public interface IHeroChoice
{
    /// <summary>The list, which goes back to its beginning to point out a second hero; null where nobody is pointed out.</summary>
    ScrollView? List { get; }

    /// <summary>Who can be taken today without being owned.</summary>
    bool IsOnTrial(int hero) => false;

    /// <summary>Whose face is marked.</summary>
    bool IsChosen(int hero) => LineUp.IsMarked(hero);

    /// <summary>Whether he has another place already. He can be taken all the same, but isn't proposed.</summary>
    bool IsElsewhere(int hero) => LineUp.IsElsewhere(hero);

    /// <summary>A hero was pressed; he is the current one by now.</summary>
    void Take(int hero);

    /// <summary>Somebody who can't be taken was pressed, in a list that goes then.</summary>
    void Close() { }
}
