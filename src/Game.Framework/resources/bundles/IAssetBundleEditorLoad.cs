namespace Game.Framework;

/// <summary>Loads assets without bundles in developer mode.</summary>
public interface IAssetBundleEditorLoad
{
    T? LoadAsset<T>(string path) where T : class;
}
