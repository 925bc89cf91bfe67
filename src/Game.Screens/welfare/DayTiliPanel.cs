namespace Game.Screens;

/// <summary>The meals: three bowls of stamina a day.</summary>
public sealed class DayTiliPanel : Component
{
    /// <summary>The current meal. At night, when there is none, it stays at the last one.</summary>
    private static int lastMeal;

    /// <summary>The red point of this tab in the welfare hub.</summary>
    public SceneObject? obj_redPoint;
    public SceneObject obj_SelectShow;
    public SceneObject[] btn_FreeGets = [];
    public SceneObject[] btn_DiamondGets = [];
    public SceneObject[] obj_Gets = [];
    public Text[] txt_Gets = [];
    public MealBowl[] bowls = [];
    public Text txt_portion;

    public int curIndex { get; private set; }
    public List<int> curDayGet { get; private set; } = [];
    public RewardAttr[] rewards { get; } = new RewardAttr[1];

    public static int CurrentMeal => Meals.CurrentMeal(lastMeal);

    static DayTiliPanel() => World.AfterReset += () => lastMeal = 0;

    public void Show()
    {
        obj_redPoint?.Hide();
        obj_SelectShow.Show();
        txt_portion.text = Language.Of("每天三碗，每碗{0}点体力", Meals.StaminaPerMeal);
        CheckBtns();
    }

    public void CheckBtns()
    {
        lastMeal = CurrentMeal;
        curIndex = lastMeal;
        RefreshPage();
    }

    public void GetTimes() => curDayGet = Meals.Eaten;

    public void RefreshPage()
    {
        GetTimes();
        for (var meal = 0; meal < obj_Gets.Length; meal++)
        {
            var isEaten = curDayGet.Contains(meal);
            btn_FreeGets[meal].SetActive(meal == curIndex && !isEaten);
            obj_Gets[meal].SetActive(isEaten);
            btn_DiamondGets[meal].SetActive(meal < curIndex && !isEaten);
            bowls[meal].Show(isEaten, meal - curIndex);
        }
    }

    public void OnclickFreeGet(int i) => Eat(i);

    public void OnclickDiaGet(int i)
    {
        if (Meals.Eaten.Contains(i)) return;
        if (UDataSupport.Instance.UseDiamond(Meals.LatePrice)) Eat(i);
        else TopUp.For(UConstants.DIAMOND_ID, Meals.LatePrice, () => OnclickDiaGet(i));
    }

    /// <summary>Refreshes the page when the next meal begins while the page is open.</summary>
    protected override void Update()
    {
        if (!obj_SelectShow.ActiveSelf || CurrentMeal == curIndex) return;
        CheckBtns();
        FuLiPanel.Instance!.CheckRedPoint();
    }

    private void Eat(int meal)
    {
        if (!Meals.Eat(meal)) return;
        rewards[0] = new RewardAttr(Meals.Stamina, Meals.StaminaPerMeal);
        GetNewPanel.Show(rewards, null);
        RefreshPage();
        FuLiPanel.Instance!.CheckRedPoint();
    }
}
