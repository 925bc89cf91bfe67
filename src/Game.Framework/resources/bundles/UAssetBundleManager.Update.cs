using System.Collections;
using System.Globalization;
using System.Text;

namespace Game.Framework;

/// <summary>
/// Updates the local bundles: reads the server's version stamp, its list if that is newer, then each missing or changed bundle. The new list is
/// stored last, so that an interrupted update continues at the next start.
/// </summary>
public sealed partial class UAssetBundleManager
{
    /// <summary>Retries for each file.</summary>
    public const int ERROR_COUNT_MAX = 8;
    /// <summary>The download size in bytes from which the player is asked first: in effect, whenever there is something to download.</summary>
    public const int NET_TIP_SIZE = 2;
    public const string LOAD_LABEL_TIME = "正在连接服务器";
    public const string LOAD_LABEL_INFO = "正在比较资源列表";
    public const string LOAD_LABEL_ITEM = "正在下载";
    public const string LOAD_ERROR_NO_NET = "没有网络";
    public const string LOAD_ERROR_WWW_ERROR = "下载出错";

    private Action? mNetworkTipCallback;
    private Action<bool>? mCompleteCallback;
    private Action<int, string>? mProgressCallback;

    private bool isComplete = true;
    private bool isWaitingForPlayer;
    private BundleRequest? www;
    /// <summary>The percentages of all files, added up.</summary>
    private int loadCurr;
    /// <summary>The number of files.</summary>
    private int loadTotal;
    private string loadLabel = "";

    /// <summary>The server's list as it will be stored, and the bundles to download.</summary>
    private (ABInfoData List, byte[] StoredBytes) serverInfo = (new ABInfoData(), []);
    private List<ABInfoVO> loadList = [];

    protected override void Update()
    {
        if (!isComplete) mProgressCallback?.Invoke(GetProgress(), loadLabel);
    }

    private int GetProgress()
    {
        if (loadTotal < 1 || loadCurr < 1) return 0;
        return Math.Min((loadCurr + (int)((www?.Progress ?? 0) * 100)) / loadTotal, 100);
    }

    private void DownAssetSelf(bool down)
    {
        if (isWaitingForPlayer)
        {
            isWaitingForPlayer = false;
            if (down) StartRoutine(DownItem());
            else CompleteCallback(success: false);
        }
        else if (!isComplete)
        {
            DravoLog.Warning("an update is under way already");
        }
        else if (Platform.Current.IsEditor && config.pathType == ABPath.编辑)
        {
            CompleteCallback(success: true);
        }
        else if (BundleRequest.GetLocalPath(serverPath) == null && !Web.IsReachable)
        {
            loadLabel = LOAD_ERROR_NO_NET;
            CompleteCallback(success: false);
        }
        else
        {
            isComplete = false;
            StartRoutine(DownTime());
        }
    }

    /// <summary>Checks the server's version stamp.</summary>
    private IEnumerator DownTime()
    {
        InitWWW(curr: 0, total: 1, LOAD_LABEL_TIME);
        ulong? serverVersion = null;
        yield return StartRoutine(Download(TIME_NAME, ReadVersion, result => serverVersion = result));
        if (serverVersion == null) yield break;
        DravoLog.Log("资源版本", "online", serverVersion, "local", LocalInfoData.Version);
        if (serverVersion > LocalInfoData.Version) StartRoutine(DownInfo(progress: 50));
        else if (LocalInfoData.All.Any(info => !File.Exists(GetFilePath(info.name)))) StartRoutine(DownInfo(progress: 30));
        else CompleteCallback(success: true);
    }

    /// <summary>Downloads the server's list and finds the bundles to update.</summary>
    private IEnumerator DownInfo(int progress)
    {
        InitWWW(progress, total: 1, LOAD_LABEL_INFO);
        var isRead = false;
        yield return StartRoutine(Download(INFO_NAME, ReadList, result =>
        {
            serverInfo = result;
            isRead = true;
        }));
        if (!isRead) yield break;
        loadCurr = 80;
        // Skip files that are already complete, for example from an interrupted update.
        var comparison = Task.Run(() => serverInfo.List.All.Where(info => !IsDownloaded(info)).ToList());
        yield return Wait.Until(() => comparison.IsCompleted);
        loadList = comparison.Result;
        loadCurr = 100;
        var size = loadList.Sum(info => (long)info.size);
        DravoLog.Log("Down Size ", size, NET_TIP_SIZE);
        if (size >= NET_TIP_SIZE && mNetworkTipCallback != null)
        {
            isWaitingForPlayer = true;
            mNetworkTipCallback();
        }
        else
        {
            StartRoutine(DownItem());
        }
    }

    private IEnumerator DownItem()
    {
        // Bundles that are in use may be replaced.
        if (loadList.Count > 0) UnloadSelf();
        InitWWW(curr: 0, loadList.Count, LOAD_LABEL_ITEM);
        for (var number = 1; number <= loadList.Count; number++)
        {
            // The last bundle of the list comes first.
            var info = loadList[^number];
            loadLabel = $"{LOAD_LABEL_ITEM}{number}/{loadTotal}";
            var isStored = false;
            yield return StartRoutine(Download(info.name, fileBytes => SaveBundle(info, fileBytes), result => isStored = result));
            if (!isStored) yield break;
            loadCurr += 100;
        }
        Safely.Run(INFO_NAME, () =>
        {
            WriteFile(INFO_NAME, serverInfo.StoredBytes);
            UnloadSelf();
            LocalInfoData = serverInfo.List;
        });
        // If the new list couldn't be stored, the old one is still in use.
        CompleteCallback(success: LocalInfoData == serverInfo.List);
    }

    /// <summary>Downloads a file and processes it in the background, and retries until that succeeds or the retries are used up.</summary>
    private IEnumerator Download<T>(string name, Func<byte[], T> parse, Action<T> onResult)
    {
        var address = GetVersionedPath(serverPath, name);
        for (var remainingRetries = ERROR_COUNT_MAX; remainingRetries >= 0; remainingRetries--)
        {
            DravoLog.Log("WWW", address);
            www = new BundleRequest(address);
            yield return www;
            if (www.Error is { } error)
            {
                if (name == TIME_NAME) DravoLog.Log("DownTime bytes Error", error);
                else DravoLog.Log("DownItem Error", name, error);
                continue;
            }
            var bytes = www.Bytes;
            var parsing = Task.Run(() => parse(bytes));
            yield return Wait.Until(() => parsing.IsCompleted);
            if (parsing.Exception is { } exception)
            {
                var reason = exception.InnerException?.Message;
                if (name == TIME_NAME) DravoLog.Log($"DownTime {reason}");
                else DravoLog.Log(reason, name);
                continue;
            }
            www = null;
            onResult(parsing.Result);
            yield break;
        }
        www = null;
        loadLabel = LOAD_ERROR_WWW_ERROR;
        CompleteCallback(success: false);
    }

    private void InitWWW(int curr, int total, string label)
    {
        loadCurr = curr;
        loadTotal = total;
        loadLabel = label;
    }

    private void CompleteCallback(bool success)
    {
        // The last progress message shows the reason for the failure.
        if (!success) mProgressCallback?.Invoke(GetProgress(), loadLabel);
        isComplete = true;
        mCompleteCallback?.Invoke(success);
    }

    /// <summary>An invalid stamp counts as older than any list.</summary>
    private static ulong ReadVersion(byte[] fileBytes)
        => ulong.TryParse(Encoding.UTF8.GetString(Decode(fileBytes)), CultureInfo.InvariantCulture, out var version) ? version : 0;

    private static (ABInfoData List, byte[] StoredBytes) ReadList(byte[] fileBytes)
    {
        var storedBytes = Unpack(fileBytes);
        return (new ABInfoData(Encoding.UTF8.GetString(Decode(storedBytes))), storedBytes);
    }

    /// <summary>Stores a file, and returns true; throws an exception if it doesn't match the list's checksum.</summary>
    private bool SaveBundle(ABInfoVO info, byte[] fileBytes)
    {
        var storedBytes = Unpack(fileBytes);
        if ((uint)BundleBytes.ComputeChecksum(storedBytes) != info.crc) throw new InvalidDataException("CRC Error");
        WriteFile(info.name, storedBytes);
        return true;
    }

    private static byte[] Decode(byte[] fileBytes) => BundleBytes.VerifyBytes(fileBytes) ?? throw new InvalidDataException("CRC Error");

    private static byte[] Unpack(byte[] fileBytes)
    {
        using var packed = new MemoryStream(Decode(fileBytes));
        using var unpacked = new MemoryStream();
        LZMA.Decompress(packed, unpacked);
        return unpacked.ToArray();
    }

    private bool IsDownloaded(ABInfoVO info)
    {
        var path = GetFilePath(info.name);
        try
        {
            return File.Exists(path) && (uint)BundleBytes.ComputeChecksum(File.ReadAllBytes(path)) == info.crc;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Writes to a temporary file first, so that a file is either complete or missing.</summary>
    private void WriteFile(string name, byte[] bytes)
    {
        var path = GetFilePath(name);
        DravoLog.Log("SAVE", path);
        File.WriteAllBytes(path + ".new", bytes);
        File.Move(path + ".new", path, overwrite: true);
    }
}
