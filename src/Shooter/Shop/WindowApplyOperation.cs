using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Asks before something is bought, sold or put into use. Whoever goes to another page has said no.</summary>
public class WindowApplyOperation : Window
{
    public Text? captionTitle;
    public Text? captionText;

    private ItemOperationType _operationType = ItemOperationType.Unlock;
    private ShopEntity? _entity;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ItemShopOperation when !parameters.Get<bool>():
                captionTitle?.Value = parameters.Str() ?? "";
                captionText?.Value = parameters.Get<string>(1) ?? "";
                (_operationType, _entity) = (parameters.Get<ItemOperationType>(), parameters.Get<ShopEntity>());
                Log.Info($"[WindowApplyOperation] new request come to {_entity?.Name} with operation {_operationType}", this);
                Show(true);
                Object.SetAsLastSibling();
                break;
            case Message.ItemShopOperationAply:
                Answer(true);
                break;
            case Message.ItemShopOperationCancel or Message.SetPage:
                Answer(false);
                break;
        }
    }

    private void Answer(bool isApplied)
    {
        if (!OnScreen) return;
        Show(false);
        Event(Message.ItemShopOperation, true, isApplied, _entity, _operationType);
    }
}
