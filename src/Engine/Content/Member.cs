using System.Reflection;

namespace Varnok.Engine;

/// <summary>A public field or settable property that content can fill.</summary>
internal sealed class Member
{
    private readonly FieldInfo? _field;
    private readonly MethodInvoker? _setter;

    public Member(FieldInfo field)
    {
        Info = field;
        Name = field.Name;
        Type = field.FieldType;
        _field = field;
        Key = KeyOf(field);
    }

    public Member(PropertyInfo property)
    {
        Info = property;
        Name = property.Name;
        Type = property.PropertyType;
        Key = KeyOf(property);
        _setter = MethodInvoker.Create(property.SetMethod!);
    }

    public MemberInfo Info { get; }
    public string Name { get; }
    public Type Type { get; }

    /// <summary>What kind of name the value is, if it is one.</summary>
    public string? Key { get; }

    /// <summary>
    /// Place in the order in which values are set: as the class declares them, those of its base first. So a style comes
    /// before what is set apart from it, and bounds before the value between them, however a file orders them.
    /// </summary>
    public int Order { get; set; }

    private static string? KeyOf(MemberInfo member) => member.GetCustomAttribute<ContentKeyAttribute>()?.Kind;

    public void Set(object target, object? value)
    {
        if (_field != null) _field.SetValue(target, value);
        else _setter!.Invoke(target, value);
    }
}
