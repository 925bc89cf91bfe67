namespace Game.Framework;

/// <summary>Finds assets for a developer who has no bundles yet.</summary>
public interface IAssetBundleEditorLoad
{
    T? LoadAsset<T>(string path) where T : class;
}
