namespace Game.Screens;

/// <summary>Selects experience books: one for each click, or one after the other while the button is held.</summary>
public sealed class ExpBook : Component
{
    private const float RepeatSeconds = 0.1f;

    /// <summary>The id of the book.</summary>
    public int expBook;
    public SceneObject btn;
    public Text haveNum;
    public Text selectNum;
    public int expNumPerOne;

    public int useCount { get; private set; }
    public float timer { get; private set; }

    public void Init()
    {
        useCount = 0;
        timer = 0;
        haveNum.text = "/" + Texts.Of(UDataSupport.Instance.GetItemCount(expBook));
        selectNum.text = Texts.Of(useCount);
    }

    public void OnClickToSelect()
    {
        if (useCount >= UDataSupport.Instance.GetItemCount(expBook)) return;
        useCount++;
        selectNum.text = Texts.Of(useCount);
        LumaronUpgradePanel.Instance?.RefreshWhenExpBookAdd(expNumPerOne);
    }

    protected override void Update()
    {
        if (UISystem.Selected != btn || !Input.Held(Key.MouseLeft)) return;
        timer += Time.Step;
        if (timer < RepeatSeconds) return;
        timer = 0;
        OnClickToSelect();
    }
}
