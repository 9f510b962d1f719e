using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A picture that flies to the link of an epoch and makes it pulse.</summary>
public class ItemMover : UIBase, IUIItem
{
    private const float Pace = 4;

    public Image? icon;
    public Image? imageBG;

    public UIItemType ItemType => UIItemType.ItemMover;

    /// <summary>Takes the paths of the picture and of the one behind it.</summary>
    public void Initialize(params object?[] parameters)
    {
        icon.Show(parameters.Str());
        imageBG.Show(parameters.Get<string>(1));
    }

    public void DestroySelf() => Object.Destroy();

    public void MoveTo(long epochNumber, Vector3 from, Vector3 to) => StartRoutine(Fly(epochNumber, from, to));

    private IEnumerator Fly(long epochNumber, Vector3 from, Vector3 to)
    {
        Transform.Position = from;
        var epochs = GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);
        var start = epochs?.Current;
        yield return new WaitSeconds(0.3f);
        // Who has gone to another epoch meanwhile sees only the link pulse.
        if (epochs?.Current == start)
        {
            while (Vector3.Distance(to, Transform.Position) > 1)
            {
                Transform.Position = Vector3.Lerp(Transform.Position, to, MathF.Min(1, World.Time.Delta * Pace));
                yield return null;
            }
        }

        DestroySelf();
        ExtensionsBase.Reaction(StaticType.UI, Message.IncomeCollected, true, epochNumber);
    }
}
