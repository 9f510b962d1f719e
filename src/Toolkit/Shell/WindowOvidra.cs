using UTTools;
using Varnok.LORRISH;

namespace Varnok.UI.OVIDRA;

/// <summary>A screen of the shell.</summary>
public abstract class WindowOvidra : Window
{
    /// <summary>Stays whatever page is asked for.</summary>
    public bool permanent;

    public UTView? view;

    private DataOvidra? _data;

    public DataOvidra? Data => _data ??= GetDatas<DataOvidra>(ReferenceType.Ovidra);

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage && !permanent) base.Reaction(message, parameters);
    }
}
