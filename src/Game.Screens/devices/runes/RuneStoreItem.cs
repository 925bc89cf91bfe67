using System.Numerics;

namespace Game.Screens;

/// <summary>A stack of equal runes beside the wheel. A click shows the details, and a rune can be dragged into a slot.</summary>
public sealed class RuneStoreItem : DragItem
{
    public Image img_icon;
    public Image img_kuang;
    public Text txt_name;
    public Text txt_curlv;
    public Text txt_desc;
    public Text txt_num;
    public SceneObject obj_redpoint;
    public SceneObject obj_select;
    /// <summary>Whether a click on the rune moves <see cref="obj_selectedObj"/> back into sight.</summary>
    public bool selectedObjAutoFit;
    public SceneObject? obj_selectedObj;

    public Rune? rune { get; private set; }
    public Color nameColor { get; private set; }

    protected override Image Picture => img_icon;
    protected override bool CanDrag => rune is { num: > 0 };

    private static DataManager Profile => DataManager.Instance;
    private RunePanle Page => GetInParents<RunePanle>(withHidden: true)!;

    public void Init(Rune rune)
    {
        this.rune = rune;
        obj_select.Hide();
        ImageUtil.SetSprite(img_icon, UDataManager.GetValueById<UDataItem>(rune.runeId)?.icon ?? "");
        txt_curlv.text = Language.Label(Language.Of("等级:"), Texts.Of(rune.level));
        txt_num.text = rune.num > 1 ? "×" + Texts.Of(rune.num) : "";
        txt_name.text = rune.runeName;
        nameColor = Page.ColorOf(rune.stars) ?? txt_name.color;
        txt_name.color = nameColor;
        ImageUtil.SetSprite(img_kuang, Page.runeStoreItemKuang[rune.stars + 1]);
        txt_desc.text = RuneWords.Attr(rune);
        CheckRedPoint();
    }

    public void CheckRedPoint() => obj_redpoint.SetActive(rune!.num >= RuneMaking.RunesPerUpgrade && rune.level < rune.maxlevel);

    public void OnClickToShowDetail()
    {
        Select();
        if (selectedObjAutoFit && obj_selectedObj != null) ScreenBounds.Clamp(obj_selectedObj.Transform);
    }

    /// <summary>Marks the rune and shows its details.</summary>
    public void Select()
    {
        Page.HideMarks();
        obj_select.Show();
        Page.detail.Init(rune!, nameColor);
    }

    public void SetDragEquiped(int runeSlotPos)
    {
        RunePlacing.Equip((int)Profile.CurPlayerId, rune!, runeSlotPos);
        FinishDrag();
    }

    protected override void OnDragStarted() => obj_select.Hide();

    protected override void OnDropped(Vector3 position) => UGameEventDispatcher.dispatcherEvent(this, new RuneEndDragEvent(this));
}
