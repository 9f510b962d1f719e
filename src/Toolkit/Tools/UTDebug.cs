using System.Globalization;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>What a line of the toolkit's log is about.</summary>
public enum DebugType
{
    Animation,
    Controller,
    Core,
    Editor,
    Events,
    Input,
    Manager,
    Params,
    Registration,
    Setup,
    Sound,
    Singleton,
    ViewAnimation,
    ViewEvent,
    ViewState,
    Widget,
    Temp,
    Model,
    Saver,
}

/// <summary>
/// The toolkit's log. A game's file "Prefabs/UI/UTDebug" says which categories are written, in which colours, and by
/// which words lines are picked or dropped. Errors are always written.
/// </summary>
public sealed class UTDebug
{
    private const string PathKey = "UTDebugPath";
    private const string StandardPath = "Prefabs/UI/UTDebug";

    private static readonly PerWorld<UTDebug> Loaded = new();
    private static readonly PerWorld<object> Asked = new();

    /// <summary>Switch for all lines that are not always shown.</summary>
    public bool enabled = true;

    /// <summary>A line with this mark is written whatever the words below say.</summary>
    public string force = ">>>";

    /// <summary>If any is given, only lines with one of these words are written.</summary>
    public string[] filter = ["", ""];

    /// <summary>Lines with one of these words are dropped.</summary>
    public string[] ignore = ["", ""];

    public Color mainColor = new(0, 0.5f, 0.5f);
    public Color contextColor = new(0.765f, 0.765f, 0.765f);
    public bool alwaysShowWarnings;
    public bool alwaysShowErrors = true;
    public List<Item> items = [];

    private readonly Dictionary<DebugType, Item> _itemsDict = [];

    /// <summary>The settings of the running game, read before the first line.</summary>
    public static UTDebug? instance
    {
        get
        {
            if (Asked.Value == null) GetInstance();
            return Loaded.Value;
        }
    }

    public bool HasFilter => Array.Exists(filter, static word => word.Length > 0);

    public static void Log(DebugType type, string format, params object?[] args) => Write(type, null, LogLevel.Info, "[NULL] ", format, args);

    public static void Log(DebugType type, UTView context, string format, params object?[] args) => Write(type, context, LogLevel.Info, Missing, format, args);

    public static void Warning(DebugType type, string format, params object?[] args) => Write(type, null, LogLevel.Warning, Missing, format, args);

    public static void Warning(DebugType type, UTView context, string format, params object?[] args) => Write(type, context, LogLevel.Warning, Missing, format, args);

    public static void Error(DebugType type, string format, params object?[] args) => Write(type, null, LogLevel.Error, Missing, format, args);

    public static void Error(DebugType type, UTView context, string format, params object?[] args) => Write(type, context, LogLevel.Error, Missing, format, args);

    /// <summary>Reads the settings, at the path that the preferences name or at the usual one.</summary>
    public static void GetInstance()
    {
        // Marked first: the lines below ask for the settings too.
        Asked.Value = Asked;
        var world = World.Current;
        var path = world.Preferences.Get(PathKey, StandardPath);
        Loaded.Value = world.Content.Find("templates", path, ".xml", ".json") == null ? null : world.Resources.Load<UTDebug>(path);
        if (Loaded.Value is not { } found)
        {
            Error(DebugType.Core, "You need to setup UTDebug.asset");
            return;
        }

        FillInstance(found);
        foreach (var item in found.items) found._itemsDict[item.type] = item;
        Varnok.Engine.Log.Info(("UTDebug instance loaded at path: " + path).FormatString("color:teal"));
        Log(DebugType.Core, "UTDebug instance loaded at path: {0}", path);
    }

    /// <summary>Settings without categories get all of them, switched off.</summary>
    public static void FillInstance(UTDebug instance)
    {
        if (instance.items is { Count: > 0 }) return;
        instance.items = [];
        foreach (var type in Enum.GetValues<DebugType>())
            instance.items.Add(UTCommon.DebugColors.TryGetValue(type, out var color) ? new Item(type, false, color) : new Item(type, false));
    }

    /// <summary>Fills the places of a format. Without values the format is the text.</summary>
    public static string GetStringFormat(string s, params object?[] args)
    {
        if (args is { Length: 0 }) return s;
        if (args is { Length: > 10 })
        {
            Varnok.Engine.Log.Error($"Unsupported number of params: {args.Length}");
            return "";
        }

        try
        {
            return string.Format(CultureInfo.InvariantCulture, s, args);
        }
        catch (Exception fault) when (fault is FormatException or ArgumentNullException)
        {
            Error(DebugType.Core, BadFormat);
            return BadFormat;
        }
    }

    private const string Missing = "[UTDebug instance is NULL] ";
    private const string BadFormat = "UTDebug format exception";

    private static void Write(DebugType type, UTView? context, LogLevel level, string withoutSettings, string format, object?[] args)
    {
        if (instance is { } settings) settings.Out(type, context, level, format, args);
        else Varnok.Engine.Log.Info(withoutSettings + GetStringFormat(format, args), context);
    }

    private void Out(DebugType type, UTView? context, LogLevel level, string format, object?[] args)
    {
        var always = (level == LogLevel.Error && alwaysShowErrors) || (level == LogLevel.Warning && alwaysShowWarnings);
        if (!always && !enabled) return;
        var item = _itemsDict.GetValueOrDefault(type);
        if (!always && item is not { enabled: true }) return;

        var text = GetStringFormat(format, args);
        var id = context?.ID ?? "";
        var passes = (!HasFilter || HasWord(filter)) && !HasWord(ignore);
        if (!passes && !always && !Has(force)) return;

        var color = (item?.color ?? Item.Grey).ToHex();
        var line = $"UT{type}: ".Color(mainColor) + (context == null ? "" : " ") + text.Color(color) + (context == null ? "" : " " + id.Color(contextColor));
        if (force.Length > 0) line = line.Replace(force, "", StringComparison.Ordinal);
        switch (level)
        {
            case LogLevel.Error:
                Varnok.Engine.Log.Error(line, context);
                break;
            case LogLevel.Warning:
                Varnok.Engine.Log.Warning(line, context);
                break;
            default:
                Varnok.Engine.Log.Info(line, context);
                break;
        }

        bool Has(string word) => text.Contains(word, StringComparison.Ordinal) || (context != null && id.Contains(word, StringComparison.Ordinal));
        bool HasWord(string[] words) => Array.Exists(words, word => word.Length > 0 && Has(word));
    }

    /// <summary>How one category is written.</summary>
    public sealed class Item
    {
        internal static readonly Color Grey = new(0.565f, 0.565f, 0.565f);

        public bool enabled;
        public DebugType type = DebugType.Core;
        public Color color = Grey;

        public Item() { }

        public Item(DebugType type, bool enabled)
        {
            this.type = type;
            this.enabled = enabled;
        }

        public Item(DebugType type, bool enabled, Color color) : this(type, enabled) => this.color = color;
    }
}
