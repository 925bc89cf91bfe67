namespace Game.Framework;

/// <summary>Loads assets from the local bundles.</summary>
public sealed partial class UAssetBundleManager
{
    private const char BundlePrefix = '$';
    /// <summary>The number of path parts to search: the asset's name and the folders above it.</summary>
    private const int MaxPathParts = 10;

    private T? GetAssetSelf<T>(string path) where T : class
    {
        if (config.pathType == ABPath.编辑) return editorLoad?.LoadAsset<T>(path);
        if (FindBundleName(path) is not { } name || !LocalInfoData.TryGetValue(name, out var info)) return null;
        List<int> bundleIds = [];
        LoopQueue(info.id, bundleIds);
        var areAllLoaded = bundleIds.TrueForAll(id => TryLoadBundle(LocalInfoData[id]));
        if (!areAllLoaded) return null;
        return info.bundle!.Load<T>(Path.GetFileNameWithoutExtension(path).ToLowerInvariant());
    }

    private void UnloadSelf()
    {
        foreach (var info in LocalInfoData.All)
        {
            info.bundle?.Dispose();
            info.bundle = null;
        }
    }

    /// <summary>The last part of the path that starts with <see cref="BundlePrefix"/>; null if there is none.</summary>
    private static string? FindBundleName(string path)
    {
        foreach (var part in path.Split('/').Reverse().Take(MaxPathParts).TakeWhile(part => part != ""))
        {
            var name = Path.GetFileNameWithoutExtension(part);
            DravoLog.Log("GetAssetSelf Loop", name);
            if (name.StartsWith(BundlePrefix)) return name;
        }
        return null;
    }

    /// <summary>Collects a bundle and its dependencies, each once; dependencies may be circular.</summary>
    private void LoopQueue(int id, List<int> bundleIds)
    {
        if (bundleIds.Contains(id)) return;
        bundleIds.Add(id);
        foreach (var dependencyId in LocalInfoData[id].dep) LoopQueue(dependencyId, bundleIds);
    }

    private bool TryLoadBundle(ABInfoVO info)
    {
        if (info.bundle != null) return true;
        Safely.Run(info.name, () =>
        {
            var path = GetFilePath(info.name);
            if (!File.Exists(path)) return;
            if (BundleBytes.VerifyBytesAB(File.ReadAllBytes(path), info.crc) is { } bytes) info.bundle = new AssetBundle(bytes);
        });
        return info.bundle != null;
    }
}
