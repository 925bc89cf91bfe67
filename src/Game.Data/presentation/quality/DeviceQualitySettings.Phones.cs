using System.Globalization;

namespace Game.Data;

/// <summary>The quality levels of phones, derived from the names of their models and graphics chips.</summary>
public static partial class DeviceQualitySettings
{
    private const int androidMemoryLowLimit = 1500;
    /// <summary>The share of the screen's width and height at which weak phones draw.</summary>
    private const float LowResolution = 0.6f;

    private static readonly string[] WeakModels =
    [
        "samsung gt-s7568i", "xiaomi 1s", "xiaomi 2013022", "samsung sch-i959", "xiaomi mi 3", "xiaomi mi 2a", "xiaomi hm 1sc",
    ];

    /// <summary>From a model such as "iPhone10,3".</summary>
    public static QualityLevel GetiOSQualityLevel()
    {
        var model = PhoneInfo.Current.Model;
        Log.Info(model);
        if (model.Contains("iPhone")) return ByGeneration(model, "iPhone", firstMiddle: 8, lastMiddle: 8);
        if (model.Contains("iPad")) return ByGeneration(model, "iPad", firstMiddle: 5, lastMiddle: 6);
        return model.Contains("iPod") ? QualityLevel.Low : QualityLevel.High;
    }

    public static QualityLevel GetAndroidQualityLevel()
    {
        var quality = checkGPU_Android(PhoneInfo.Current.Graphics);
        checkDevice_Android(ref quality);
        if (quality > QualityLevel.Low) return quality;
        Display.RequestedSize = ((int)(Display.Width * LowResolution), (int)(Display.Height * LowResolution));
        Display.FullScreen = true;
        return QualityLevel.Low;
    }

    public static QualityLevel checkGPU_Android(string gpuName)
    {
        if (PhoneInfo.Current.Memory < androidMemoryLowLimit) return QualityLevel.Low;
        DravoLog.Log("gpu 型号" + gpuName);
        var tokens = WordsOf(gpuName);
        if (tokens.Length == 0 || tokens[0].Contains("vivante")) return QualityLevel.Low;
        return tokens[0] switch
        {
            "adreno" => checkGPU_Adreno(tokens),
            "powervr" or "imagination" or "sgx" => checkGPU_PowerVR(tokens),
            "arm" or "mali" => checkGPU_Mali(tokens),
            _ when tokens.Length > 1 && tokens[1] == "mali" => checkGPU_Mali(tokens),
            "tegra" or "nvidia" => checkGPU_Tegra(tokens),
            _ => checkCPU_Parameter(),
        };
    }

    internal static string[] WordsOf(string gpuName)
        => gpuName.ToLowerInvariant().Split([' ', '\t', '\r', '\n', '+', '-', ':', '\0'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Some models are weaker than their graphics chip suggests.</summary>
    public static void checkDevice_Android(ref QualityLevel q)
    {
        var model = PhoneInfo.Current.Model;
        DravoLog.Error(model);
        if (WeakModels.Contains(model.ToLowerInvariant())) q = QualityLevel.Low;
    }

    public static QualityLevel checkGPU_Adreno(string[] tokens)
    {
        foreach (var word in tokens.Skip(1))
        {
            var number = 0;
            if (!TryGetInt(ref number, word)) continue;
            return number switch
            {
                < 320 => QualityLevel.Low,
                < 330 => QualityLevel.Middle,
                < 400 => QualityLevel.High,
                < 420 => QualityLevel.Middle,
                _ => QualityLevel.High,
            };
        }
        return QualityLevel.Low;
    }

    public static QualityLevel checkGPU_PowerVR(string[] tokens)
    {
        var isSgx = false;
        for (var i = 1; i < tokens.Length; i++)
        {
            var word = tokens[i];
            var number = 0;
            if (word == "rogue") return QualityLevel.High;
            if (word == "sgx")
            {
                isSgx = true;
            }
            else if (isSgx)
            {
                var coresIndex = word.IndexOf("mp", StringComparison.Ordinal);
                var isMulti = coresIndex >= 1 || tokens.Skip(i + 1).Any(nextWord => nextWord.Contains("mp"));
                if (!TryGetInt(ref number, coresIndex >= 1 ? word[..coresIndex] : word) || number <= 0) continue;
                var isWeak = number < 544 || (number == 544 && !isMulti);
                return isWeak ? QualityLevel.Low : QualityLevel.Middle;
            }
            else if (word.Length >= 5 && word[0] == 'g')
            {
                var digits = char.IsAsciiDigit(word[1]) ? word[1..] : word[2..];
                if (!TryGetInt(ref number, digits) || number <= 0) continue;
                return number switch
                {
                    < 6100 => QualityLevel.Low,
                    < 6400 => QualityLevel.Middle,
                    _ => QualityLevel.High,
                };
            }
        }
        return QualityLevel.Low;
    }

    public static QualityLevel checkGPU_Mali(string[] tokens)
    {
        foreach (var word in tokens.Skip(1).Where(word => word.Length >= 3))
        {
            var family = word[0];
            var coresIndex = word.LastIndexOf("mp", StringComparison.Ordinal);
            var name = coresIndex >= 1 ? word[..coresIndex] : word;
            var number = 0;
            if (!TryGetInt(ref number, family is 't' or 'g' ? name[1..] : name) || number <= 0) continue;
            return (family, number) switch
            {
                ('g', < 400) => QualityLevel.Middle,
                (_, 450) => QualityLevel.Middle,
                (_, < 620) => QualityLevel.Low,
                ('t', < 628) => QualityLevel.Middle,
                ('t', _) => QualityLevel.High,
                _ => QualityLevel.Low,
            };
        }
        return QualityLevel.Low;
    }

    public static QualityLevel checkGPU_Tegra(string[] tokens)
    {
        var hasNumber = false;
        foreach (var word in tokens.Skip(1))
        {
            var number = 0;
            if (word == "k1") return QualityLevel.High;
            if (!TryGetInt(ref number, word)) continue;
            if (number >= 3) return number == 3 ? QualityLevel.Middle : QualityLevel.High;
            hasNumber = true;
        }
        return hasNumber ? QualityLevel.Low : QualityLevel.Middle;
    }

    /// <summary>For unknown graphics chips: decides by memory and processor.</summary>
    public static QualityLevel checkCPU_Parameter()
    {
        var phone = PhoneInfo.Current;
        if (phone.Frequency <= 1536 || phone.Memory <= 1024) return QualityLevel.Low;
        return phone.Memory < 3072 || phone.Frequency < 1843 || phone.Cores < 4 ? QualityLevel.Middle : QualityLevel.High;
    }

    public static bool TryGetInt(ref int val, string str) => int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out val);

    private static QualityLevel ByGeneration(string model, string family, int firstMiddle, int lastMiddle)
    {
        var generation = model.Split(',')[0].Replace(family, "");
        Log.Info(family + generation);
        var number = Texts.ToInt(generation);
        if (number < firstMiddle) return QualityLevel.Low;
        return number <= lastMiddle ? QualityLevel.Middle : QualityLevel.High;
    }
}
