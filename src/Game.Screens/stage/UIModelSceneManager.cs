using System.Numerics;

namespace Game.Screens;

/// <summary>The stage of the menus: a hero on a podium, or a boss below a moon. It is loaded once and survives all scene loads.</summary>
public sealed partial class UIModelSceneManager : USingletonMono<UIModelSceneManager>
{
    /// <summary>Everything that belongs to the stage of the heroes or the bosses. Hidden on the title.</summary>
    public SceneObject obj_totalModel;
    public UIModelItem uiRoleModelItem;
    /// <summary>The podium.</summary>
    public SceneObject ui_Wutai;
    /// <summary>The light around the podium, for the roster.</summary>
    public SceneObject ui_effect;
    public Material skyMat;
    public Material bossSkyMat;
    public SceneObject obj_mainUIPlanet;
    /// <summary>One for each element of the trials.</summary>
    public List<SceneObject> obj_bossPlanet = [];
    /// <summary>The parent for the boss of the trials.</summary>
    public SceneObject obj_bossPar;
    public SceneObject obj_Camera;

    private Material sky;
    private Atmosphere? atmosphere;

    protected override void OnCreated()
    {
        Object.SurviveSceneLoads();
        SetSky(skyMat);
    }

    /// <summary>Restores the sky of the heroes if another scene has set its own.</summary>
    public void CheckRoleSkybox()
    {
        if (DrawWorld.Atmosphere != atmosphere) SetSky(skyMat);
    }

    /// <summary>Restores the last sky of the stage, after a battle with another one.</summary>
    public void RestoreSky() => SetSky(sky);

    public void CheckBossSkyBox(bool showsBoss, int index)
    {
        foreach (var planet in obj_bossPlanet) planet.Hide();
        obj_totalModel.SetActive(showsBoss);
        obj_mainUIPlanet.SetActive(!showsBoss);
        uiRoleModelItem.Object.SetActive(!showsBoss);
        obj_bossPar.SetActive(showsBoss);
        if (showsBoss) ShowMoon(index);
        SetSky(showsBoss ? bossSkyMat : skyMat);
        obj_Camera.Transform.LocalAngles = new Vector3(0, showsBoss ? 15 : 0, 0);
        obj_Camera.Transform.LocalPosition = showsBoss ? new Vector3(0.1f, 0.4f, -1.3f) : new Vector3(0.26f, 0.15f, -0.15f);
    }

    public void ChangeMoon(int index)
    {
        foreach (var planet in obj_bossPlanet) planet.Hide();
        ShowMoon(index);
    }

    private void ShowMoon(int index)
    {
        if (index >= 0 && index < obj_bossPlanet.Count) obj_bossPlanet[index].Show();
        else DravoLog.Error($"the stage has no moon {index}");
    }

    private void SetSky(Material material)
    {
        if (sky != material || atmosphere == null)
        {
            sky = material;
            atmosphere = SkyMaterial.Read(material);
        }
        DrawWorld.Atmosphere = atmosphere;
        DrawWorld.Fog = true;
    }
}
