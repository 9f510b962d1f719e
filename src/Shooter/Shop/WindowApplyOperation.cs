using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Asks before something is bought, sold or put into use. Whoever goes to another page has said no.</summary>
public class WindowApplyOperation : Window
{
    public Text? captionTitle;
    public Text? captionText;

    private ItemOperationType operationType = ItemOperationType.Unlock;
    private ShopEntity? entity;

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.ItemShopOperation when !parameters.Get<bool>():
                captionTitle?.Value = parameters.Str() ?? "";
                captionText?.Value = parameters.Get<string>(1) ?? "";
                (operationType, entity) = (parameters.Get<ItemOperationType>(), parameters.Get<ShopEntity>());
                Log.Info($"[WindowApplyOperation] new request come to {entity?.Name} with operation {operationType}", this);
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
        Event(Message.ItemShopOperation, true, isApplied, entity, operationType);
    }
}
