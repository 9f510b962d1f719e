/*
 * Turns a resolved tree of object plans into live objects, as often as asked. Make works in two
 * passes: MakeObject builds the objects and components and notes each in the Copy under its plan's
 * slot, then Fill sets fields and binds events, looking up targets by slot. Create goes on to
 * finish each root under the parent, while Check only inspects what Make returns.
 */
namespace Varnok.Engine;

/// <summary>A template or scene, read and resolved, ready to be copied.</summary>
internal sealed class Blueprint(List<ObjectPlan> roots, int objects, int components, IReadOnlyCollection<string> templates)
{
    /// <summary>
    /// Slot arrays kept for the next Make. They are taken out while in use, so a Make that starts
    /// inside another one gets arrays of its own.
    /// </summary>
    private Copy? _spare;

    public IReadOnlyList<ObjectPlan> Roots => roots;

    /// <summary>Paths of the templates that its fields refer to.</summary>
    public IReadOnlyCollection<string> Templates => templates;

    /// <summary>Makes the objects; all fields are set before the first hook runs.</summary>
    public SceneObject[] Create(World world, SceneObject? parent)
    {
        var made = Make(world, parent?.Layer ?? 0);
        foreach (var root in made) root.FinishBuilding(parent);
        return made;
    }

    /// <summary>Makes the objects without letting them live, for a parent on a layer.</summary>
    public SceneObject[] Make(World world, int layer = 0)
    {
        var copy = _spare ?? new Copy(objects, components);
        _spare = null;
        var made = new SceneObject[roots.Count];
        for (var i = 0; i < made.Length; i++)
        {
            made[i] = SceneObject.Build(world, roots[i].Name, roots[i].IsRect);
            // Set before MakeObject, so that a layer in the root's own plan replaces the parent's.
            made[i].Layer = layer;
            MakeObject(roots[i], made[i], copy);
        }

        // Waits until the objects of all roots exist, since a value or call may point to a slot in
        // a later root.
        foreach (var root in roots) Fill(root, copy);
        // Emptied so that the spare does not keep the made objects alive.
        Array.Clear(copy.Objects);
        Array.Clear(copy.Components);
        _spare = copy;
        return made;
    }

    /// <summary>Makes the objects without letting them live and reports what is wrong with their components.</summary>
    public void Check(World world, Func<Component, IEnumerable<string>> problems, List<ContentError> errors)
    {
        var made = Make(world);
        for (var i = 0; i < made.Length; i++) Look(roots[i], made[i]);

        void Look(ObjectPlan plan, SceneObject item)
        {
            foreach (var component in item.Components)
                foreach (var problem in problems(component)) errors.Add(new ContentError(plan.Scope.File, plan.Line, problem));
            // Pairs plans and objects by index, which relies on MakeObject adding children in plan
            // order.
            for (var i = 0; i < plan.Children.Count; i++) Look(plan.Children[i], item.Children[i]);
        }
    }

    private static void MakeObject(ObjectPlan plan, SceneObject item, Copy copy)
    {
        copy.Objects[plan.Slot] = item;
        item.Tag = plan.Tag;
        if (plan.Layer is { } layer) item.Layer = layer;
        plan.Placement.Apply(item);
        if (!plan.Active) item.SetActive(false);
        foreach (var component in plan.Components)
        {
            // Needs a public constructor without parameters.
            var made = (Component)Activator.CreateInstance(component.Type)!;
            copy.Components[component.Slot] = made;
            item.AddComponent(made);
        }

        foreach (var child in plan.Children) MakeObject(child, new SceneObject(child.Name, item, child.IsRect), copy);
    }

    private static void Fill(ObjectPlan plan, Copy copy)
    {
        foreach (var component in plan.Components)
        {
            try
            {
                var target = copy.Components[component.Slot];
                foreach (var (member, value) in component.Ordered) member.Set(target, value.Make(copy));
                // Handlers come after the fields, so an event that a setter raises does not reach
                // them yet.
                foreach (var (happening, calls) in component.Calls)
                    foreach (var call in calls) happening.AddEventHandler(target, call.Make(copy));
            }
            catch (Exception fault) when (fault is not ContentException)
            {
                throw new ContentException(plan.Scope.File, plan.Line, $"{component.Type.Name} on '{plan.Name}' does not take its values: {fault.Message}");
            }
        }

        foreach (var child in plan.Children) Fill(child, copy);
    }
}
