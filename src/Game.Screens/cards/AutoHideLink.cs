namespace Game.Screens;

/// <summary>The light on a card that takes part in a link. When its time is up, the deck shows the next link.</summary>
public sealed class AutoHideLink : Component
{
    public SceneObject obj_child;
    /// <summary>Counts real time instead of scaled game time.</summary>
    public bool isUnScale;

    public float curLife { get; set; }

    protected override void Update()
    {
        curLife -= isUnScale ? Time.UnscaledStep : Time.Step;
        if (curLife < 0 && obj_child.ActiveSelf) ShowAndHide();
    }

    /// <summary>Puts the light out and lets the deck show its next link.</summary>
    public void ShowAndHide()
    {
        Object.Hide();
        GetInParents<CardGroupInfo>(withHidden: true)!.waitEffect();
    }
}
