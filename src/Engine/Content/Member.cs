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
    }

    public Member(PropertyInfo property)
    {
        Info = property;
        Name = property.Name;
        Type = property.PropertyType;
        _setter = MethodInvoker.Create(property.SetMethod!);
    }

    public MemberInfo Info { get; }
    public string Name { get; }
    public Type Type { get; }

    public void Set(object target, object? value)
    {
        if (_field != null) _field.SetValue(target, value);
        else _setter!.Invoke(target, value);
    }
}
