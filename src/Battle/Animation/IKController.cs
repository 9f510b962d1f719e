using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>Holds a character's hands on its weapon, and lets the left one go while it reloads. No game uses it.</summary>
public class IKController : VelmoreBase, IIKController
{
    private const float ReloadSeconds = 3;

    public Animator? animator;
    public bool ikActive;
    public IKType type = IKType.ThirdPerson;

    private List<IIKElement> _elements = [];
    private Routine? _reloading;

    public virtual void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.AnimationRequest:
                Log.Info("AnimationRequest", this);
                if (parameters.Get<HandsAnimationType>() == HandsAnimationType.Reload) LetGo(IkGoal.LeftHand);
                break;
            case Message.ModelInstantiated:
                Log.Info("ModelInstantiated", this);
                Take(parameters.Get<IModel>());
                break;
        }
    }

    protected override void OnStart()
    {
        animator ??= GetComponent<Animator>();
        if (animator != null) animator.Posed += Lead;
        if (_elements.Count == 0) Take(Object.GetComponentInChildren<IModel>());
    }

    protected override void OnDestroy()
    {
        if (animator != null) animator.Posed -= Lead;
    }

    /// <summary>A routine ends when its object is hidden: the hand must not stay free for good.</summary>
    protected override void OnDisable()
    {
        if (_reloading != null) SetActive(IkGoal.LeftHand, true);
        _reloading = null;
    }

    private void Take(IModel? model)
    {
        if (model is { IKElements.Length: > 0 }) _elements = model.GetIKByType(type);
    }

    private void Lead()
    {
        foreach (var element in _elements) element.Enable(animator!, ikActive);
    }

    /// <summary>A second reload holds the hand free for its own time.</summary>
    private void LetGo(IkGoal goal)
    {
        StopRoutine(_reloading);
        _reloading = StartRoutine(Reload(goal));
    }

    private IEnumerator Reload(IkGoal goal)
    {
        SetActive(goal, false);
        yield return new WaitSeconds(ReloadSeconds);
        SetActive(goal, true);
        _reloading = null;
    }

    private void SetActive(IkGoal goal, bool value)
    {
        foreach (var element in _elements)
            if (element.Goal == goal) element.Active = value;
    }
}
