namespace Game.Screens;

/// <summary>A bowl on the counter: covered until its hour, steaming, gone cold, or eaten.</summary>
public sealed class MealBowl : Component
{
    public SceneObject obj_covered;
    public SceneObject obj_hot;
    public SceneObject obj_cold;
    public SceneObject obj_empty;
    /// <summary>Tells when a covered bowl can be eaten.</summary>
    public Text txt_later;
    public string opensAt = "";
    public Text txt_time;

    /// <summary>Shows the bowl. <paramref name="mealsAhead"/> is the number of meals until this one, negative if its time is over.</summary>
    public void Show(bool isEaten, int mealsAhead)
    {
        obj_empty.SetActive(isEaten);
        obj_hot.SetActive(!isEaten && mealsAhead == 0);
        obj_cold.SetActive(!isEaten && mealsAhead < 0);
        obj_covered.SetActive(!isEaten && mealsAhead > 0);
        txt_later.Object.SetActive(!isEaten && mealsAhead > 0);
        txt_later.text = Language.Of("{0}开饭", opensAt);
        txt_time.color = obj_hot.ActiveSelf ? new Color(1, 0.906f, 0.659f) : new Color(0.847f, 0.788f, 0.847f);
    }
}
