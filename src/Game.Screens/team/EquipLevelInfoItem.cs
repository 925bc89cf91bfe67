using System.Numerics;

namespace Game.Screens;

/// <summary>A level of the team battles, shown by the portrait of its boss.</summary>
public sealed class EquipLevelInfoItem : Component
{
    private const float SelectedScale = 1.18f;

    public int levelId;
    public int unlockLevel;
    /// <summary>Describes the rewards.</summary>
    public string dropStr = "";
    public SceneObject lockObj;
    public SceneObject selectObj;
    public Image face;
    /// <summary>The recommended power, or the player level that unlocks it.</summary>
    public Text txt_fightValue;
    public Color open = Color.White;
    public Color closed = Color.White;

    public EnemyType Boss => LevelInfo.levelGoals[0].enemyGoal[0].enmeyType;

    public StageProduceItem Stage => ConfigData.Instance.GetStageProductConfigByLevel("组队关卡", levelId)!;

    private LevelGoalManager.LevelInfor LevelInfo => LevelGoalManager.Instance!.levelInfosAider[levelId];

    public void Refresh()
    {
        var isOpen = PlayerExperience.Level >= unlockLevel;
        lockObj.SetActive(!isOpen);
        selectObj.Hide();
        face.Transform.LocalScale = Vector3.One;
        ImageUtil.SetSprite(face, $"monster_{(int)Boss}");
        txt_fightValue.text = isOpen ? Language.Label(Language.Of("战力："), Texts.Of(LevelInfo.RecommendPower)) : Language.Of("{0}级", unlockLevel);
        txt_fightValue.color = isOpen ? open : closed;
    }

    public void SetSelect()
    {
        selectObj.Show();
        face.Transform.LocalScale = new Vector3(SelectedScale);
    }

    public void OnClick() => EquipLevelShowPanel.Instance!.OnClickEquipLevel(this);

    public void OnClickToShowReard() => EquipLevelShowPanel.Instance!.obj_reward.Show(Stage.DropItemList, Stage.RateDropList);
}
